using Quorvanel;

namespace VoxelEngine;

/// <summary>
/// A scene for whoever works on blocks: every sub-type of every id stands on shelves in the open, with its id and name.
/// Each was placed as a player would place it who stands in front of the shelf.
/// </summary>
public static class BlockGallery
{
    private const int Left = 8, Front = 16, Floor = 20;
    private const int BlocksAShelf = 72, BlockStep = 3, ShelfStep = 8;
    private const float PixelsPerBlock = 100;

    /// <summary>The first sub-type of each id, for the camera to find.</summary>
    private static readonly Dictionary<int, Vector3i> _places = [];

    public static void Build()
    {
        AtlasesManager.InitAtlasesManager();
        BlocksManager.InitBlocksManager();
        AtlasesManager.LoadCurrentAtlas(null);
        Label.DefaultFont = Font.Load("Fonts/Inter-SemiBold");

        var map = new Map();
        var blocks = BlocksManager.blockTable.SelectMany(subTypes => subTypes ?? []).ToArray();
        var shelves = blocks.Chunk(BlocksAShelf).ToArray();
        Map.ExecuteForBlocks(new(0, Floor, 0), new(Map.MaskX, Floor, Front + shelves.Length * ShelfStep), (x, y, z) => map.SetBlock(x, y, z, new DataBlock(2)));
        _places.Clear();
        for (var i = 0; i < shelves.Length; i++)
            FillShelf(map, shelves[i], Front + i * ShelfStep);
        Show(map);

        Rendering.Ambient = new Color(0.85f, 0.85f, 0.85f);
        Rendering.Sky = new Material(Shaders.Sky);
        new GameObject("Camera").AddComponent<Camera>().GameObject.AddComponent<FlyingCamera>().Places = _places;
        Log.Info($"{BlocksManager.blockTable.Count(subTypes => subTypes != null)} block ids are declared, with {blocks.Length} sub-types.");
    }

    private static void FillShelf(Map map, Block[] blocks, int z)
    {
        Map.ExecuteForBlocks(new(Left - 1, Floor + 1, z), new(Left + BlocksAShelf * BlockStep, Floor + 1, z), (x, y, _) => map.SetBlock(x, y, z, new DataBlock(155)));
        var labels = new GameObject($"Shelf {z}").AddComponent<WidgetPanel>();
        labels.Transform.Position = new Vector3(0, Floor + 1, z - 0.01f);
        labels.Transform.LocalScale = new Vector3(1 / PixelsPerBlock);
        for (var i = 0; i < blocks.Length; i++)
        {
            var pos = new Vector3i(Left + i * BlockStep, Floor + 2, z);
            _places.TryAdd(blocks[i].id, pos);
            Place(map, blocks[i], pos);

            var label = new GameObject(blocks[i].name, labels.Transform).AddComponent<Label>();
            label.Text = $"[b]{blocks[i].id}[/b] {blocks[i].name}";
            label.FontSize = 30;
            label.Color = new Color(0.12f, 0.16f, 0.21f);
            label.Rect = new Rect((pos.x - 0.9f) * PixelsPerBlock, 0, 2.8f * PixelsPerBlock, PixelsPerBlock);
        }
    }

    /// <summary>Things that hang on a wall get one behind them, and large ones stand on the shelf with all their cells.</summary>
    private static void Place(Map map, Block block, Vector3i pos)
    {
        if (block is ThirdPartyModelBlock model)
            pos.y -= model.Cells.Min.y;
        var cell = block.controller.Create(map, pos, BlockDirection.Backward);
        if (block.subId > 0)
            cell.subId = block.subId;
        if (!block.controller.CanCreate(map, cell, pos))
            map.SetBlock(pos + Vector3i.forward, new DataBlock(1));
        map.SetBlock(pos, cell);
        block.controller.OnCreate(map, pos);
    }

    private static void Show(Map map)
    {
        var lightmap = new Lightmap();
        foreach (var chunk in map.chunks)
        {
            if (chunk == null)
                continue;
            lightmap.Compute(map, chunk.position.x, chunk.position.z);
            ChunkBuilder.Build(MeshBuilder.instance, chunk, map, lightmap);
            var shown = new GameObject($"{chunk.position}").AddComponent<MeshRenderer>();
            shown.Transform.Position = WorldPosition.ToWorldPosition(chunk.position);
            shown.Mesh = MeshBuilder.instance.ToMesh();
            shown.Materials = MeshBuilder.instance.GetMaterials(BlocksManager.materials);
        }
    }
}
