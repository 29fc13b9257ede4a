/*
 * Lays out a map in code and hands it to a flying camera. Build loads the atlases and the block
 * table first, because the later steps read them, then lays a floor and one shelf for each run of
 * sub-types. FillShelf notes where each id begins, places the blocks and labels them; ShowPrefabs
 * lines up the prefabs in front. Once the cells are written, the existing chunks are marked dirty.
 * The camera gets the map and the dictionary of places before it is told to show id 1.
 */
using Quorvanel;

namespace VoxelEngine;

/// <summary>
/// A scene for whoever works on blocks: every sub-type of every id stands on shelves in the open, with its id and name.
/// Each was placed as a player would place it who stands in front of the shelf. Before them stands what is no block.
/// </summary>
public static class BlockGallery
{
    private const int Left = 8, Front = 16, Floor = 20;
    /// <summary>
    /// Block i of a shelf stands at x = 8 + 3i, so the last of 72 is at 221 and the shelf ends at
    /// 224. Larger values need a map that is wide enough.
    /// </summary>
    private const int BlocksAShelf = 72, BlockStep = 3, ShelfStep = 8;
    private const float PixelsPerBlock = 100;

    /// <summary>The first sub-type of each id, for the camera to find; at 0 the first thing that is no block.</summary>
    private static readonly Dictionary<int, Vector3i> _places = [];

    public static void Build()
    {
        AtlasesManager.InitAtlasesManager();
        BlocksManager.InitBlocksManager();
        AtlasesManager.LoadCurrentAtlas(null);
        VEPool<VEChunkRenderer>.instance.Create(256, 64);
        Label.DefaultFont = Font.Load("Fonts/Inter-SemiBold");

        var manager = new GameObject("Map").AddComponent<MapManager>();
        var blocks = BlocksManager.blockTable.SelectMany(subTypes => subTypes ?? []).ToArray();
        // 150 sub-types, for example, would fill shelves of 72, 72 and 6 at z 16, 24 and 32, on a
        // floor that reaches to z 40.
        var shelves = blocks.Chunk(BlocksAShelf).ToArray();
        Map.ExecuteForBlocks(new(0, Floor, 0), new(Map.MaskX, Floor, Front + shelves.Length * ShelfStep),
            (x, y, z) => manager.map.SetBlock(x, y, z, new DataBlock(2)));
        _places.Clear();
        for (var i = 0; i < shelves.Length; i++)
            FillShelf(manager, shelves[i], Front + i * ShelfStep);
        ShowPrefabs();
        foreach (var chunk in manager.map.chunks)
        {
            if (chunk != null)
                MapUtils.MarkChunkAsDirty(manager.map, chunk.position);
        }

        var camera = new GameObject("Camera").AddComponent<Camera>().GameObject.AddComponent<FlyingCamera>();
        camera.GameObject.AddComponent<DayAndNight>();
        (camera.Map, camera.Places) = (manager.map, _places);
        camera.Show(1);
        ShowKeys();
        var ids = BlocksManager.blockTable.Count(subTypes => subTypes != null);
        Script.Answers["ids"] = _ => $"{ids}";
        Log.Info($"{ids} block ids are declared, with {blocks.Length} sub-types.");
    }

    private static void ShowKeys()
    {
        var ground = WidgetRoot.Create("Keys", VEConfiguration.LayerUIPanel0, order: 1).GameObject.AddComponent<WidgetPanel>();
        var keys = new GameObject("Keys", ground.Transform) { Layer = VEConfiguration.LayerUIPanel0 }.AddComponent<Label>();
        keys.Text = "[FFFF55]W A S D, Space, Shift[-] fly   [FFFF55]three digits[-] lead to an id   [FFFF55]E[-] uses it   [FFFF55]R[-] its other side   "
            + "[FFFF55]P[-] texture pack   [FFFF55]N[-] night";
        keys.FontSize = 22;
        keys.Effect = TextEffect.Outline;
        keys.Rect = new Rect(-Screen.VirtualWidth / 2, -Screen.VirtualHeight / 2 + 8, Screen.VirtualWidth, 32);
    }

    private static void FillShelf(MapManager manager, Block[] blocks, int z)
    {
        Map.ExecuteForBlocks(new(Left - 1, Floor + 1, z), new(Left + BlocksAShelf * BlockStep, Floor + 1, z),
            (x, y, _) => manager.map.SetBlock(x, y, z, new DataBlock(155)));
        var labels = new GameObject($"Shelf {z}").AddComponent<WidgetPanel>();
        // A hundredth of a block before the shelf's face, so that the labels do not share its
        // plane. The scale below turns 100 label units into one block.
        labels.Transform.Position = new Vector3(0, Floor + 1, z - 0.01f);
        labels.Transform.LocalScale = new Vector3(1 / PixelsPerBlock);
        for (var i = 0; i < blocks.Length; i++)
        {
            var pos = new Vector3i(Left + i * BlockStep, Floor + 2, z);
            _places.TryAdd(blocks[i].id, pos);
            Place(manager, blocks[i], pos);

            var label = new GameObject(blocks[i].name, labels.Transform).AddComponent<Label>();
            label.Text = $"[b]{blocks[i].id}[/b] {blocks[i].name}{(IsSeen(blocks[i]) ? "" : " (unseen)")}";
            label.FontSize = 30;
            label.Color = new Color(0.12f, 0.16f, 0.21f);
            // Centred on the block: at x 8 the label runs from 7.1 to 9.9, and the next starts at
            // 10.1.
            label.Rect = new Rect((pos.x - 0.9f) * PixelsPerBlock, 0, 2.8f * PixelsPerBlock, PixelsPerBlock);
        }
    }

    private static void ShowPrefabs()
    {
        var place = new Vector3i(Left, Floor + 1, Front - ShelfStep);
        // Assigning replaces an entry that FillShelf may have made for id 0.
        _places[0] = place;
        foreach (var name in VEPrefabs.Names)
        {
            var prefab = VEPrefabs.SpawnInstance(name)!;
            var isModel = prefab.GetComponent<MeshRenderer>() != null;
            prefab.Transform.Position = place + new Vector3(0.5f, 0, 0.5f);
            prefab.Transform.LocalEuler = isModel ? new Vector3(0, 180, 0) : new Vector3(-90, 0, 0);
            prefab.GetComponent<LineRenderer>()?.SetPoints([Vector3.Zero, Vector3.UnitZ * BlockStep]);
            place.x += BlockStep;
        }
    }

    /// <summary>Things that hang on a wall get one behind them, and large ones stand on the shelf with all their cells.</summary>
    private static void Place(MapManager manager, Block block, Vector3i pos)
    {
        if (block is ThirdPartyModelBlock model)
        {
            model.GetBlocksRegion(pos, BlockDirection.Backward, out var min, out _);
            // Shifts the model by as much as its region starts below or before pos: if min.y is
            // pos.y - 1, it goes up by 1. Its x stays, which keeps it above its label.
            pos += (pos - min) with { x = 0 };
        }
        if (manager.SetBlockAndRebuild(pos, block, block.subId, BlockDirection.Backward))
            return;
        manager.map.SetBlock(pos + Vector3i.forward, new DataBlock(1));
        // With the wall there, placing is tried once more. If that fails too, the cell is written
        // directly, so the block is shown although placement refused it.
        if (!manager.SetBlockAndRebuild(pos, block, block.subId, BlockDirection.Backward))
            manager.map.SetBlock(pos, new DataBlock(block, BlockDirection.Backward) { subId = block.subId });
        if (block is SignBlock)
            manager.UpdateSignText(pos, "Signs have\nfive lines.\n\nWho builds\nmay write.");
    }

    /// <summary>Some blocks are only there to give light, stop players or keep a place free.</summary>
    private static bool IsSeen(Block block)
    {
        // The block is built without a map or neighbours, and counts as unseen if this yields
        // neither vertices nor models.
        var mesh = new MeshBuilder();
        block.builder.Build(mesh);
        return mesh.vertices.count > 0 || mesh.third_party_models.Count > 0;
    }
}
