namespace Quorvanel;

/// <summary>The test scenes for developers: <c>./play --scene NAME</c>.</summary>
internal static class DevScenes
{
    private static readonly (string Name, Action Build)[] _table =
    [
        ("blocks", BlockGallery.Build),
        ("creatures", PanelExhibits.Build<PanelCreatureGallery>),
        ("friends", PanelSocialGallery.Build),
        ("hud", HudGallery.Build),
        ("interface", InterfaceGallery.Build),
        ("items", PanelExhibits.Build<PanelItemGallery>),
        ("match", MatchGallery.Build),
        ("play", () => VEPersistent.instance.StartTask(OpenHome())),
        ("shops", PanelItemShops.Build),
        ("starts", StartSheet.Build),
        ("world", WorldScene.Build),
    ];

    public static void Register()
    {
        foreach (var (name, build) in _table)
            Scene.Register(name, () => Enter(build));
        foreach (var layout in MapLayouts.All)
            Scene.Register(WorldScene.NameOf(layout), () => Enter(() => WorldScene.Build(layout)));
    }

    /// <summary>Builds a test scene after removing the maps and panels of the previous one.</summary>
    private static void Enter(Action build)
    {
        Startup.Run();
        PanelsManager.HideAllUIPanels();
        PanelsManager.HideUIPanel<PanelBackdrop>();
        Startup.LoadLastPlayer();
        MapsManager.instance.GameObject.Destroy();
        VECursor.ResetCursor();
        SkysManager.Instance.ShowSkyBox(1, new MapMeta("", ""));
        build();
    }

    /// <summary>Opens the building scene in the last player's home, without the login and without a server.</summary>
    private static IEnumerator<Wait> OpenHome()
    {
        yield return PlayerFile.WaitUntilRead();
        if (ThirdPartyMapsManager.GetNewlyCreatedMap(GameIds.Home) is { } home)
            Building.Open(home);
    }
}
