using Quorvanel;

namespace VoxelEngine;

/// <summary>
/// A test scene with all blocks: every sub-type of every id stands with its number and name on shelves that climb a hill.
/// Each was placed as by a player who stands in front of the shelf. Prefabs, which are not blocks, stand at the foot of the
/// hill.
/// </summary>
public static class BlockGallery
{
    private const int Left = 48, Middle = 128, Right = 207, Front = 48, Floor = 20;
    private const int BlocksAShelf = 32, BlockStep = 3, ShelfDepth = 8, ShelfHeight = 2;
    private const float PixelsPerBlock = 100;

    private static readonly DataBlock _grass = new(2), _hedge = new(18), _planks = new(5), _board = new(251), _wall = new(98);

    public static void Build()
    {
        Label.DefaultFont = Font.Load("Fonts/Inter-SemiBold");

        var manager = new GameObject("Map").AddComponent<MapManager>();
        var types = BlocksManager.blockTable.OfType<Block[]>().ToArray();
        // The positions of the first sub-type of each id, for the camera to find; entry 0 is the first prefab.
        var places = new Dictionary<int, Vector3i> { [0] = ShowPrefabs() };
        Fill(manager.map, new(Left, Floor, Front - 4 * ShelfDepth), new(Right, Floor, Front - 1), _grass);
        foreach (var (index, blocks) in SortOntoShelves(types).Index())
            FillShelf(manager, blocks, Floor + (index + 1) * ShelfHeight, Front + index * ShelfDepth, places);
        foreach (var chunk in manager.map.chunks.OfType<Chunk>())
            MapUtils.MarkChunkAsDirty(manager.map, chunk.position);

        var camera = new GameObject("Camera").AddComponent<Camera>().GameObject;
        VECamera.SetCamera(camera.GetComponent<Camera>());
        camera.AddComponent<EffectKeys>();
        // The tools must be updated before the camera, so that the click which captures the pointer again breaks no block.
        camera.AddComponent<GalleryTools>().Begin(manager, places);
        camera.AddComponent<FlyingCamera>().LookAt(new Vector3(Middle, Floor + 6, Front + ShelfDepth), 21, new Vector2(14, -14));
        ShowKeys();
        Script.Queries["ids"] = _ => $"{types.Length}";
        Log.Info($"{types.Length} block ids are declared, with {types.Sum(subTypes => subTypes.Length)} sub-types.");
    }

    private static void ShowKeys()
    {
        var root = WidgetRoot.Create("Keys", VEConfiguration.LayerUIPanel0, order: 1).GameObject.AddComponent<WidgetPanel>();
        var strip = new GameObject("Strip", root.Transform) { Layer = VEConfiguration.LayerUIPanel0 }.AddComponent<ColorArea>();
        strip.Color = new Color(0.12f, 0.16f, 0.21f, 0.92f);
        strip.Rect = new Rect(-Screen.VirtualWidth / 2, Screen.VirtualHeight / 2 - 60, Screen.VirtualWidth, 60);
        var keys = new GameObject("Keys", root.Transform) { Layer = VEConfiguration.LayerUIPanel0 }.AddComponent<Label>();
        keys.Text = "[FFFF55]W A S D, Space, Shift[-] fly    [FFFF55]three digits[-] go to an id and take it    "
            + "[FFFF55]R[-] its other side\n"
            + "[FFFF55]left button[-] breaks    [FFFF55]right button[-] uses or builds    "
            + "[FFFF55]P[-] texture pack    [FFFF55]N[-] sky    [FFFF55]Escape[-] frees the pointer";
        keys.FontSize = 20;
        keys.Depth = 1;
        keys.Rect = strip.Rect;
    }

    /// <summary>Distributes the blocks among the shelves. All sub-types of an id stay on one shelf.</summary>
    private static List<List<Block>> SortOntoShelves(Block[][] types)
    {
        List<List<Block>> shelves = [[]];
        foreach (var subTypes in types)
        {
            if (shelves[^1].Count + subTypes.Length > BlocksAShelf)
                shelves.Add([]);
            shelves[^1].AddRange(subTypes);
        }
        return shelves;
    }

    /// <summary>Builds a shelf as a step of the hill, with the blocks along its edge and their names below them.</summary>
    private static void FillShelf(MapManager manager, List<Block> blocks, int y, int z, Dictionary<int, Vector3i> places)
    {
        var width = blocks.Sum(GetWidth);
        var x = Middle - width / 2;
        Fill(manager.map, new(Left, y - ShelfHeight, z), new(Right, y, z + ShelfDepth - 1), _grass);
        Fill(manager.map, new(Left, y - ShelfHeight, z), new(Right, y, z), _hedge);
        Fill(manager.map, new(x, y - ShelfHeight, z), new(x + width - 1, y - 1, z), _planks);
        Fill(manager.map, new(x, y, z), new(x + width - 1, y, z), _board);

        var labels = new GameObject($"Shelf {z}").AddComponent<WidgetPanel>();
        labels.Transform.Position = new Vector3(0, y, z - 0.01f);
        labels.Transform.LocalScale = new Vector3(1 / PixelsPerBlock);
        foreach (var block in blocks)
        {
            var middle = x + GetWidth(block) / 2;
            places.TryAdd(block.id, Place(manager, block, new Vector3i(middle, y + 1, z)));
            WriteLabel(labels, block, middle + 0.5f);
            x += GetWidth(block);
        }
    }

    private static void Fill(Map map, Vector3i min, Vector3i max, DataBlock cell) =>
        Map.ExecuteForBlocks(min, max, (x, y, z) => map.SetBlock(x, y, z, cell));

    /// <summary>Returns the width in cells that a block needs on a shelf.</summary>
    private static int GetWidth(Block block) =>
        block is ThirdPartyModelBlock { HasManyCells: true } or JoinedBlock ? BlockStep + 2 : BlockStep;

    private static void WriteLabel(WidgetPanel labels, Block block, float middle)
    {
        const float Width = BlockStep - 0.2f;
        var number = BlocksManager.blockTable[block.id]!.Length > 1 ? $"{block.id}:{block.subId}" : $"{block.id}";
        var label = new GameObject(block.name, labels.Transform).AddComponent<Label>();
        label.Text = $"[2A62B8]{number}{(IsSeen(block) ? "" : " (unseen)")}[-]\n[1E2836]{block.name}[-]";
        label.FontSize = 30;
        label.Rect = new Rect((middle - Width / 2) * PixelsPerBlock, 0, Width * PixelsPerBlock, PixelsPerBlock);
    }

    /// <returns>The position of the first prefab.</returns>
    private static Vector3i ShowPrefabs()
    {
        var first = new Vector3i(Middle - BlocksAShelf * BlockStep / 2, Floor + 1, Front - ShelfDepth);
        foreach (var (index, name) in VEPrefabs.Names.Except([VEPrefabs.Snow]).Index())
        {
            var prefab = VEPrefabs.SpawnInstance(name)!;
            var isModel = prefab.GetComponent<MeshRenderer>() != null;
            prefab.Transform.Position = first + new Vector3(index * BlockStep + 0.5f, 0, 0.5f);
            prefab.Transform.LocalEuler = isModel ? new Vector3(0, 180, 0) : new Vector3(-90, 0, 0);
            prefab.GetComponent<LineRenderer>()?.SetPoints([Vector3.Zero, Vector3.UnitZ * BlockStep]);
        }
        return first;
    }

    /// <summary>
    /// Places a block on a shelf. One that hangs on a wall gets a wall behind it, one that joins its neighbours gets three of
    /// its kind, and a large one is moved so that all its cells are on the shelf.
    /// </summary>
    /// <returns>The final position of the block.</returns>
    private static Vector3i Place(MapManager manager, Block block, Vector3i pos)
    {
        if (block is ThirdPartyModelBlock model)
        {
            model.GetBlocksRegion(pos, BlockDirection.Backward, out var min, out _);
            pos += (pos - min) with { x = 0 };
        }
        if (block is JoinedBlock)
        {
            foreach (var step in new[] { Vector3i.left, Vector3i.right, Vector3i.forward })
                Put(pos + step);
        }
        if (block is not VinesBlock && Put(pos))
            return pos;
        manager.map.SetBlock(pos + Vector3i.forward, _wall);
        // Some blocks can't be placed as by a player, such as a door guard without a door or the lever of the spaceship.
        if (!Put(pos))
            manager.map.SetBlock(pos, new DataBlock(block, BlockDirection.Backward) { subId = block.subId });
        if (block is SignBlock)
            manager.UpdateSignText(pos, "Signs have\nfive lines.\n\nWho builds\nmay write.");
        return pos;

        bool Put(Vector3i at) => manager.SetBlockAndRebuild(at, block, block.subId, BlockDirection.Backward);
    }

    /// <summary>Whether a block has a visible shape. Some only emit light, stop players or reserve a cell.</summary>
    private static bool IsSeen(Block block)
    {
        var mesh = new MeshBuilder();
        block.builder.Build(mesh);
        return mesh.vertices.count > 0 || mesh.third_party_models.Count > 0;
    }
}
