import { GameLogger } from "../core/logger";
import { OpportunityBuffHUD } from "../events/opportunities/opportunity-buff-hud";
import { OpportunityHandler } from "../events/opportunities/opportunity-handler";
import { OpportunitySpawner } from "../events/opportunities/opportunity-spawner";
import { OpportunityTutorial } from "../events/opportunities/opportunity-tutorial";
import { PetSynergy } from "../events/opportunities/pet-synergy";
import { FANREN_REALM_EVENTS } from "../events/realm/fanren-events";
import { LIANQI_REALM_EVENTS } from "../events/realm/lianqi-events";
import { NewRealmEventManager } from "../events/realm-event-manager";
import { RealmEventSystem } from "../events/realm-event-system";
import type { BattleScene } from "./battle-scene";

const log = GameLogger.create("BattleScene");

/** The events of the realm and the opportunities on its field. */
export function createRealmEvents(scene: BattleScene): void {
  const realm = scene.currentRealm;
  const getPlayerPosition = () => ({ x: scene.player.worldX, y: scene.player.worldY });
  const getCameraPosition = () => scene.hooks.getCameraWorldPosition();

  scene.realmEventSystem = new RealmEventSystem(scene, realm, {
    onEventStart: (event) => log.info("境界事件開始:", event.name),
    onEventEnd: (event) => log.info("境界事件結束:", event.name),
    getPlayerPosition,
    getCameraPosition,
  });
  scene.newEventManager = new NewRealmEventManager(
    scene,
    realm === "lianqi" ? LIANQI_REALM_EVENTS : FANREN_REALM_EVENTS,
  );

  scene.opportunityTutorial = new OpportunityTutorial(scene);
  scene.opportunityBuffHUD = new OpportunityBuffHUD(scene);
  scene.opportunitySpawner = new OpportunitySpawner(scene);
  scene.opportunityHandler = new OpportunityHandler(scene);
  scene.petSynergy = new PetSynergy(scene);
}

export function destroyRealmEvents(scene: BattleScene): void {
  scene.opportunitySpawner.destroy();
  scene.opportunityHandler.destroy();
  scene.opportunityBuffHUD.destroy();
  scene.opportunityTutorial.destroy();
  scene.petSynergy.destroy();
  scene.realmEventSystem.destroy();
  scene.newEventManager.destroy();
}
