/*
 * Binds each panel type to one of the layers LayerUIPanel0 to LayerUIPanel7, where a higher number
 * lies in front of a lower one. InitPanelProgress comes first and registers only the loading
 * screen; InitOtherPanels registers the rest from back to front, then passes this manager to the
 * panels of the game modes so that they can add themselves. The layer decides what a panel can
 * cover, so a panel opened from another one belongs on a higher layer than its opener. The choice
 * between RegisterPanel and RegisterPanelLaster decides only when a panel is built, not where it
 * lies.
 */
using static VoxelEngine.VEConfiguration;

namespace Quorvanel;

/// <summary>
/// The table of all panels with their layers. Those registered with "Laster" are built when they are first needed.
/// </summary>
public sealed partial class PanelsManager
{
    /// <summary>Registers the loading screen, which is needed before all other panels.</summary>
    public void InitPanelProgress() => RegisterPanel<PanelProgress>(LayerUIPanel1);

    /// <summary>
    /// Registers the panels layer by layer, with those of the game modes last. The loading screen
    /// is not among them, so this call does not replace InitPanelProgress. A new panel goes into
    /// the block whose layer is just above what it has to cover.
    /// </summary>
    public void InitOtherPanels()
    {
        // The backdrop behind all other panels.
        RegisterPanel<PanelBackdrop>(LayerUIPanel0);

        // Full screens.
        RegisterPanelLaster<PanelAuthentication>(LayerUIPanel1);
        RegisterPanelLaster<PanelLobby>(LayerUIPanel1);
        RegisterPanelLaster<PanelLocalMaps>(LayerUIPanel1);
        // Registered without "Laster", unlike its neighbours, so it does not wait for its first
        // use. Changing that would move the cost of building it to the moment when it is first
        // needed.
        RegisterPanel<PanelHUD>(LayerUIPanel1);
        RegisterPanelLaster<PanelDead>(LayerUIPanel1);
        RegisterPanelLaster<PanelControls>(LayerUIPanel1);
        RegisterPanelLaster<PanelSettings>(LayerUIPanel1);
        RegisterPanelLaster<PanelTexturePacks>(LayerUIPanel1);
        RegisterPanelLaster<PanelMaterials>(LayerUIPanel1);
        RegisterPanelLaster<PanelCraftArtifact>(LayerUIPanel1);
        RegisterPanelLaster<PanelCraftWeapon>(LayerUIPanel1);
        RegisterPanelLaster<PanelCraftHelmet>(LayerUIPanel1);
        RegisterPanelLaster<PanelCraftCape>(LayerUIPanel1);
        RegisterPanelLaster<PanelGuns>(LayerUIPanel1);
        RegisterPanelLaster<PanelCarts>(LayerUIPanel1);
        // The other full screen here that is not deferred; its layer is the same as that of the
        // deferred ones around it.
        RegisterPanel<PanelProfile>(LayerUIPanel1);
        RegisterPanelLaster<PanelCraftSkin>(LayerUIPanel1);
        RegisterPanelLaster<PanelCraftDeformation>(LayerUIPanel1);
        RegisterPanelLaster<PanelPets>(LayerUIPanel1);
        RegisterPanelLaster<PanelBlocks>(LayerUIPanel1);
        RegisterPanelLaster<PanelPaintings>(LayerUIPanel1);
        RegisterPanelLaster<PanelServers>(LayerUIPanel1);
        RegisterPanelLaster<PanelRooms>(LayerUIPanel1);
        RegisterPanelLaster<PanelSocial>(LayerUIPanel1);
        RegisterPanelLaster<PanelWorkshop>(LayerUIPanel1);

        // Popups over full screens.
        RegisterPanelLaster<PanelMenu>(LayerUIPanel2);
        // On layer 2 a popup covers any full screen of layer 1, but a dialog of layer 3 can still
        // cover the popup.
        RegisterPanelLaster<PanelPopupBasic>(LayerUIPanel2);
        RegisterPanelLaster<PanelPopupMapOptions>(LayerUIPanel2);
        RegisterPanelLaster<PanelDisconnected>(LayerUIPanel2);
        RegisterPanelLaster<PanelWarehouse>(LayerUIPanel2);
        RegisterPanelLaster<PanelArtifactOptions>(LayerUIPanel2);
        RegisterPanelLaster<PanelCreate>(LayerUIPanel2);
        RegisterPanelLaster<PanelPlayersWaitingRoom>(LayerUIPanel2);
        RegisterPanelLaster<PanelPopupSignText>(LayerUIPanel2);
        // One step of a chain over three layers: PanelSocial is on layer 1, this panel on layer 2
        // and PanelSocialFindMessage on layer 3, so each can lie over the one before it.
        RegisterPanelLaster<PanelSocialFind>(LayerUIPanel2);
        RegisterPanelLaster<PanelSocialFriendChat>(LayerUIPanel2);
        RegisterPanelLaster<PanelSocialFriendOptions>(LayerUIPanel2);
        RegisterPanelLaster<PanelSocialRequests>(LayerUIPanel2);
        RegisterPanelLaster<PanelPopupFriends>(LayerUIPanel2);
        RegisterPanelLaster<PanelWorkshopLocalDocuments>(LayerUIPanel2);
        RegisterPanelLaster<PanelWorkshopShareType>(LayerUIPanel2);
        // Its companions PanelInventoryItemInformation and PanelInventoryDrop are on layer 3.
        // Moving this panel up to their layer would end the guarantee that they appear in front of
        // it.
        RegisterPanelLaster<PanelInventory>(LayerUIPanel2);

        // Dialogs over full screens and popups.
        RegisterPanelLaster<PanelLogin>(LayerUIPanel3);
        RegisterPanelLaster<PanelSignup>(LayerUIPanel3);
        RegisterPanelLaster<PanelEditAccount>(LayerUIPanel3);
        RegisterPanelLaster<PanelPrivacy>(LayerUIPanel3);
        RegisterPanelLaster<PanelAgreements>(LayerUIPanel3);
        RegisterPanelLaster<PanelPopupEULA>(LayerUIPanel3);
        RegisterPanelLaster<PanelPopupCraft>(LayerUIPanel3);
        RegisterPanelLaster<PanelPopupNewVersion>(LayerUIPanel3);
        RegisterPanelLaster<PanelHomeTemplates>(LayerUIPanel3);
        RegisterPanelLaster<PanelPopupOptions>(LayerUIPanel3);
        RegisterPanelLaster<PanelPopupRank>(LayerUIPanel3);
        RegisterPanelLaster<PanelSummaryRank>(LayerUIPanel3);
        RegisterPanelLaster<PanelPopupActions>(LayerUIPanel3);
        RegisterPanelLaster<PanelPopupLanguage>(LayerUIPanel3);
        RegisterPanelLaster<PanelPopupPalette>(LayerUIPanel3);
        RegisterPanelLaster<PanelPopupAds>(LayerUIPanel3);
        RegisterPanelLaster<PanelPopupXmas2020>(LayerUIPanel3);
        RegisterPanelLaster<PanelPopupDoorGuard>(LayerUIPanel3);
        RegisterPanelLaster<PanelPopupPassword>(LayerUIPanel3);
        RegisterPanelLaster<PanelPopupFilter>(LayerUIPanel3);
        RegisterPanelLaster<PanelPopupFilterGames>(LayerUIPanel3);
        RegisterPanelLaster<PanelPopupGames>(LayerUIPanel3);
        RegisterPanelLaster<PanelPlayerOperations>(LayerUIPanel3);
        RegisterPanelLaster<PanelPopupRegionVisible>(LayerUIPanel3);
        RegisterPanelLaster<PanelSocialFindMessage>(LayerUIPanel3);
        RegisterPanelLaster<PanelWorkshopAuthor>(LayerUIPanel3);
        // One layer above PanelWorkshopShareType, so it can cover that popup, and one below
        // PanelWorkshopDocument.
        RegisterPanelLaster<PanelWorkshopShare>(LayerUIPanel3);
        RegisterPanelLaster<PanelInventoryItemInformation>(LayerUIPanel3);
        RegisterPanelLaster<PanelInventoryDrop>(LayerUIPanel3);

        // Panels that these dialogs and popups open.
        RegisterPanelLaster<PanelWorkshopDocument>(LayerUIPanel4);

        // Awards and ad clips, in front of the panels above.
        RegisterPanelLaster<PanelPopupXmas2020Award>(LayerUIPanel4);
        RegisterPanelLaster<PanelAdClip>(LayerUIPanel4);

        // Messages.
        RegisterPanelLaster<PanelEmailOperations>(LayerUIPanel5);
        // This panel and the next are the only ones on layer 5 that are not deferred. From this
        // layer they cover the screens, popups, dialogs and awards of layers 0 to 4.
        RegisterPanel<PanelPopupOk>(LayerUIPanel5);
        RegisterPanel<PanelPopupYesNo>(LayerUIPanel5);
        RegisterPanelLaster<PanelPopupItems>(LayerUIPanel5);
        RegisterPanelLaster<PanelPopupAction>(LayerUIPanel5);
        RegisterPanelLaster<PanelPopupYesNoAction>(LayerUIPanel5);

        // On layer 6 rather than 5, so a message that is already open does not hide it.
        RegisterPanelLaster<PanelRequestFriend>(LayerUIPanel6);

        // Loading and blocking panels.
        RegisterPanelLaster<PanelProgressSimple>(LayerUIPanel6);
        // Has to lie in front of the messages on layer 5, or they would stay uncovered while it is
        // shown. It is not deferred, unlike the other panels of layer 6.
        RegisterPanel<PanelBlocking>(LayerUIPanel6);

        // The only panel that this method puts on layer 7, so it covers everything registered
        // above, PanelBlocking included. A panel added on this layer would no longer be sure to
        // lie behind it.
        RegisterPanel<PanelFadeInOut>(LayerUIPanel7);

        // Each game mode registers its own panels.
        foreach (var panel in GameLogics.Modes.SelectMany(mode => mode.Panels))
            panel.Register(this);
    }
}
