namespace Quorvanel;

/// <summary>Starts what all scenes share, and puts it back. The game, its tests and its benchmarks all begin here.</summary>
public static class Startup
{
    private static bool _hasTables;

    /// <summary>Whether what outlives the scenes stands.</summary>
    public static bool HasRun { get; private set; }

    /// <summary>Reads the tables that never change and need no scene. Only the first call does anything.</summary>
    public static void LoadTables()
    {
        if (_hasTables)
            return;
        _hasTables = true;
        AtlasesManager.InitAtlasesManager();
        BlocksManager.InitBlocksManager();
        ItemArmorsManager.InitItemArmorsManager();
        ItemBlocksManager.InitItemBlocksManager();
        ItemAlbumsManager.InitItemAlbumsManager();
        ItemCartsManager.InitItemCartsManager();
    }

    /// <summary>Creates what outlives the scenes, unless it stands already.</summary>
    public static void Run()
    {
        if (HasRun)
            return;
        HasRun = true;
        LoadTables();
        VELocalization.LoadTexts();
        VEPersistent.instance.CreateChild<VEAudioPlayer>("Sounds").InitVEComponent();
        PanelsManager.instance.InitPanelProgress();
        AtlasesManager.LoadCurrentAtlas(null);
        VEPool<VEChunkRenderer>.instance.Create(512, 64);
        VEPool<VERenderer>.instance.Create(512, 64);
        ItemWeaponsManager.LoadWeaponsSystem();
        ItemGunsManager.InitItemGunsManager();
        ItemMobsManager.InitItemMobsManager();
        ItemSkinsManager.LoadSkinsSystem();
        ItemPetAnimatorsManager.InitItemPetAnimatorsManager();
        ItemHumansManager.InitItemHumansManager();
        ItemTailsManager.LoadTailsSystem();
        EmotionsManager.InitEmotionsManager();
        BlockIcons.Draw();
        AtlasesManager.PackChanged += BlockIcons.Draw;
        PetsManager.InitPetsManager();
        VECursor.InitVECursor();
        AmmosManager.InitAmmosManager();
        PlayersManager.InitPlayersManager();
        VEShadowsManager.InitShadowsManager();
        VEPersistent.instance.StartTask(ClassesManager.InitClassesManager());
        PanelsManager.instance.InitOtherPanels();
        PanelsManager.cells.Reserve(ItemBlocksManager.Blocks.Count());
    }

    /// <summary>For scenes without a login: loads the player who was last at this machine, unless one is loaded.</summary>
    public static Wait LoadLastPlayer() =>
        VEPlayerData.IsLoaded ? Wait.Frame : VEPersistent.instance.StartTask(VEPlayerData.LoadPlayerData());

    /// <summary>Destroys all objects and forgets everything that a game changes, as if the program had just started.</summary>
    public static void Reset()
    {
        Scene.Clear();
        HasRun = false;
        ItemMobsManager.ForgetKinds();
        ItemSkinsManager.ForgetSkins();
        AtlasesManager.PackChanged -= BlockIcons.Draw;
        VEPlayerData.ForgetPlayerData();
        Authentication.ChooseSession();
        PlayersManager.ForgetPlayers();
        InputsManager.CleanInputs();
    }
}
