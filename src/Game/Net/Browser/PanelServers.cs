namespace Quorvanel;

/// <summary>The list of regions with their last measured pings. A click on a region connects to it and shows its rooms.</summary>
public sealed class PanelServers : PanelWithHeader
{
    private const int RowHeight = 120;

    private readonly List<PanelServersCell> _cells = [];

    public static IReadOnlyList<NetworkRegionData> regions { get; } =
        [.. RegionList.Codes.Select(code => new NetworkRegionData(code))];

    /// <summary>Whether the player is looking for rooms to build in, or has followed a friend into one; false for games.</summary>
    public static bool IsCrafting { get; set; }

    /// <summary>Shows the regions in place of all other panels.</summary>
    /// <param name="crafting">Whether the player wants to build with others, and not to play a game.</param>
    public static void Open(bool crafting)
    {
        IsCrafting = crafting;
        PanelsManager.HideAllUIPanelsExcep<PanelServers>();
        PanelsManager.ShowUIPanel<PanelBackdrop>();
        PanelsManager.ShowUIPanel<PanelServers>();
    }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        SetHeaderPanel("servers", ReturnToMenu, "IconRefresh", () => PanelBlocking.During(RefreshRegionPings()));
        var content = CreateShadedContent();
        var list = content.CreateScrollView();
        var height = Math.Min(RowHeight, content.Height / regions.Count);
        foreach (var region in regions)
        {
            var top = _cells.Count * height;
            var cell = list.CreateScrollViewItem<PanelServersCell>(content.ShrinkTop(0, 0, top + height, top));
            cell.InitServersCell(region);
            _cells.Add(cell);
        }
    }

    protected override void DoBeforeShown() => _cells.ForEach(cell => cell.RefreshRegionPing());

    private void ReturnToMenu()
    {
        active = false;
        PanelsManager.ShowUIPanel<PanelLobby>();
    }

    private IEnumerator<Wait> RefreshRegionPings()
    {
        StorePings([], VEPlayerData.NoPing);
        var measuring = Backend.Rooms.PingRegionsAsync();
        yield return Wait.For(measuring);
        StorePings(measuring.Result, NetworkRegionData.UnreachablePing);
        if (measuring.Result.Count == 0)
            AccountMessages.ShowError("connect_server_wrong");
        PanelsManager.HideUIPanel<PanelBlocking>();
    }

    /// <param name="pings">The pings by the codes of the regions.</param>
    /// <param name="missing">The value for regions without a ping.</param>
    private void StorePings(Dictionary<string, int> pings, int missing)
    {
        foreach (var (code, cell) in RegionList.Codes.Zip(_cells))
        {
            VEPlayerData.SetRegionPing(code, pings.GetValueOrDefault(code, missing));
            cell.RefreshRegionPing();
        }
    }
}
