namespace Quorvanel;

/// <summary>Script queries about the voxel editors and the crafted items that are visible.</summary>
internal static class CraftedQueries
{
    public static void Register()
    {
        Script.Queries["editor"] = DescribeEditor;
        Script.Queries["crafted"] = DescribeFaces;
    }

    private static string DescribeEditor(string[] words)
    {
        var editors = PanelsManager.instance.GameObject.GetComponentsBelow<PanelCraftWithItem>();
        var editor = editors.FirstOrDefault(each => each.active) ?? throw new InvalidOperationException("no editor is open");
        return Script.Describe(words,
            ("voxels", editor.Data.chunks.Sum(chunk => chunk?.pixels_count ?? 0)), ("size", editor.Data.dimension),
            ("undo", editor.Tools.OperationCount), ("tool", editor.Tools.Chosen), ("color", (Color32)editor.PaletteColor));
    }

    /// <summary>Returns the number of visible faces of crafted items on the player, on other players and in the map.</summary>
    private static string DescribeFaces(string[] words) => Script.Describe(words,
        ("own", CountFaces(PlayersManager.activeLocalPlayer?.GameObject.GetComponentsBelow<TpvController>().FirstOrDefault())),
        ("others", PlayersManager.GetPlayers(player => player is RemotePlayer).Sum(CountFaces)),
        ("map", CountFaces(MapsManager.activedMapManager)));

    private static int CountFaces(Component? root) => root?.GameObject.GetComponentsBelow<MeshRenderer>()
        .Sum(renderer => renderer.Mesh is { Name: ItemCraftedMesh.MeshName } mesh ? mesh.VertexCount / 4 : 0) ?? 0;
}
