import { GameLogger } from "../core/logger";
import { OpportunityBuffHUD } from "../events/opportunities/opportunity-buff-hud";
import { OpportunityHandler } from "../events/opportunities/opportunity-handler";
import { OpportunitySpawner } from "../events/opportunities/opportunity-spawner";
import { OpportunityTutorial } from "../events/opportunities/opportunity-tutorial";
import { PetSynergy } from "../events/opportunities/pet-synergy";
import { RealmEventSystem } from "../events/questions/realm-event-system";
import { FANREN_CHAIN_EVENTS } from "../events/realm/fanren-chain-events";
import { FANREN_REALM_EVENTS } from "../events/realm/fanren-events";
import { LIANQI_REALM_EVENTS } from "../events/realm/lianqi-events";
import { NewRealmEventManager } from "../events/realm-event-manager";
import type { BattleScene } from "./battle-scene";

const log = GameLogger.create("BattleScene");

/** The events of the realm and the opportunities on its field. */
export function createRealmEvents(scene: BattleScene): void {
  const realm = scene.currentRealm;
  scene.realmEventSystem = new RealmEventSystem(scene, {
    onEventStart: ({ id }) => log.info("舊版境界事件開始", id),
    onEventEnd: ({ id }) => log.info("舊版境界事件結束", id),
  });
  scene.newEventManager = new NewRealmEventManager(
    scene,
    realm === "lianqi" ? LIANQI_REALM_EVENTS : FANREN_REALM_EVENTS,
  );
  if (realm !== "lianqi") scene.newEventManager.registerChainEvents(FANREN_CHAIN_EVENTS);

  scene.opportunityTutorial = new OpportunityTutorial(scene);
  scene.opportunityBuffHUD = new OpportunityBuffHUD(scene);
  scene.opportunitySpawner = new OpportunitySpawner(scene);
  scene.opportunityHandler = new OpportunityHandler(scene);
  scene.petSynergy = new PetSynergy(scene);
}

/** Something else has the screen, or gives it back: what events and things have written there, and their arrow. */
export function showRealmEvents(scene: BattleScene, isVisible: boolean): void {
  const { newEventManager, opportunitySpawner, opportunityBuffHUD } = scene;
  for (const part of [newEventManager, opportunitySpawner, opportunityBuffHUD]) part.setVisible(isVisible);
}

export function destroyRealmEvents(scene: BattleScene): void {
  scene.opportunitySpawner.destroy();
  scene.opportunityHandler.destroy();
  scene.opportunityBuffHUD.destroy();
  scene.opportunityTutorial.destroy();
  scene.petSynergy.destroy();
  scene.newEventManager.destroy();
  scene.realmEventSystem.destroy();
}
