namespace Quorvanel;

/// <summary>
/// The stages of start-up. The first builds the loading screen, whose progress bar moves on after each of the next four. The last
/// fills the pools that the main menu does not need.
/// </summary>
public enum StartupStage { Screen, Scenery, Blocks, Catalogues, Panels, Pools }

/// <summary>Initialises what all scenes share, and resets it. The game, its tests and its benchmarks all begin here.</summary>
public static class Startup
{
    /// <summary>The method for each <see cref="StartupStage"/>, in the same order.</summary>
    private static readonly Action[] _stages = [InitScreen, InitScenery, InitBlocks, InitCatalogues, InitPanels, InitPools];

    private static readonly PlayerDataPart[] _playerData =
    [
        new() { Load = WorkshopManager.LoadWorkshopDocuments, Forget = WorkshopManager.ForgetWorkshopDocuments },
        new() { Load = ItemSkinsManager.LoadSkinsCustomized },
        new() { Load = CraftedItems.LoadAll, LoadInSteps = CraftedItems.DrawMissingIcons, Forget = CraftedItems.ForgetAll },
        new() { Load = () => ItemTailsManager.LoadTails3rd(VEPlayerData.Profile.Tails3rd) },
        new()
        {
            Load = SocialManager.LoadSocialData,
            Save = () => SocialManager.SaveSocialData(forced: false),
            Forget = SocialManager.ForgetSocialData,
        },
        new() { Load = () => AtlasesManager.LoadCurrentAtlas(null) },
        new() { LoadInSteps = ThirdPartyMapsManager.LoadMaps },
        new() { Load = WorkshopManager.FinishInterrupted },
    ];

    private static readonly Lock _tablesLock = new();
    private static bool _hasTables;
    private static int _stagesRun;

    static Startup()
    {
        VEPlayerData.Parts = _playerData;
        VEPlayerData.Migrate = VEPlayerDataGenerator.Migrate;
        RoomClock.Shared = () => NetworkRoom.SharedTime;
    }

    /// <summary>Reads the tables that never change and need no scene, on any thread. Only the first call does anything.</summary>
    public static void LoadTables()
    {
        lock (_tablesLock)
        {
            if (!_hasTables)
                ReadTables();
            _hasTables = true;
        }
    }

    /// <summary>Creates the objects that outlive all scenes, unless they exist already.</summary>
    public static void Run() => RunThrough(StartupStage.Pools);

    /// <summary>Runs a start-up stage and those before it, each only once.</summary>
    public static void RunThrough(StartupStage last)
    {
        while (_stagesRun <= (int)last)
            _stages[_stagesRun++]();
    }

    /// <summary>
    /// Loads the player who last used this machine, unless a player is loaded already. For scenes without a login.
    /// </summary>
    public static Wait LoadLastPlayer() =>
        VEPlayerData.IsLoaded ? Wait.Frame : VEPersistent.instance.StartTask(VEPlayerData.LoadPlayerData());

    /// <summary>
    /// Destroys all objects and resets all static state that a game changes, as if the program had just started.
    /// </summary>
    public static void Reset()
    {
        Scene.Clear();
        _stagesRun = 0;
        ItemMobsManager.ForgetKinds();
        ItemSkinsManager.ForgetSkins();
        AtlasesManager.PackChanged -= BlockIcons.Redraw;
        VEPlayerData.ForgetPlayerData();
        Authentication.ChooseSession();
        PlayersManager.ClearPlayers();
        InputsManager.CleanInputs();
    }

    private static void ReadTables()
    {
        AtlasesManager.InitAtlasesManager();
        BlocksManager.InitBlocksManager();
        ItemArmorsManager.InitItemArmorsManager();
        ItemBlocksManager.InitItemBlocksManager();
        BlockIcons.Arrange();
        ItemAlbumsManager.InitItemAlbumsManager();
        ItemCartsManager.InitItemCartsManager();
    }

    private static void InitScreen()
    {
        VELocalization.LoadTexts();
        PanelsManager.instance.InitPanelProgress();
    }

    private static void InitScenery()
    {
        VEPersistent.instance.CreateChild<VEAudioPlayer>("Sounds");
        VEPool<VEChunkRenderer>.instance.Create(512, 64);
        VEPool<VERenderer>.instance.Create(512, 64);
        VEShadowsManager.InitShadowsManager();
    }

    private static void InitBlocks()
    {
        LoadTables();
        AtlasesManager.LoadCurrentAtlas(null);
        AtlasesManager.PackChanged += BlockIcons.Redraw;
        VECursor.InitVECursor();
        VEPersistent.instance.StartTask(ClassesManager.InitClassesManager());
    }

    private static void InitCatalogues()
    {
        ItemWeaponsManager.LoadWeaponsSystem();
        ItemGunsManager.InitItemGunsManager();
        ItemMobsManager.InitItemMobsManager();
        ItemSkinsManager.LoadSkinsSystem();
        ItemPetAnimatorsManager.InitItemPetAnimatorsManager();
        ItemHumansManager.InitItemHumansManager();
        ItemTailsManager.LoadTailsSystem();
        EmotionsManager.InitEmotionsManager();
        EmojisManager.InitEmojis(EmojiIds.All);
        PetsManager.InitPetsManager();
        AmmosManager.InitAmmosManager();
        PlayersManager.InitPlayersManager();
    }

    private static void InitPanels()
    {
        PalettesManager.InitPalettesManager();
        PanelsManager.instance.InitOtherPanels();
    }

    private static void InitPools()
    {
        PanelsManager.cells.Reserve(ItemBlocksManager.Blocks.Count());
        PlayersManager.CreateRemotePlayers();
    }
}
