/*
 * Declares the block types that are drawn as models, each with an id, a sound and one or more
 * blocks. A ThirdPartyModelBlock only keeps its pack and model name here, and its Init later loads
 * the model through ModelPacks. A name without a matching model therefore does not stop the
 * declaration, but gives an empty model and a line in the log.
 */
using static VoxelEngine.AudioDestroy;

namespace VoxelEngine;

/// <summary>Blocks that are drawn as models: furniture, chairs, the machines of the spaceship.</summary>
internal static class ModelTable
{
    /// <summary>
    /// Pack names are part of the resource paths of models and textures, so they must match the
    /// folder names.
    /// </summary>
    private const string House = "Furniture-6.3.1", Room = "Furniture-1.10.2", Ship = "ZivuvIdaziviri";

    /// <summary>
    /// As a Dimension this gives the cells (-1, 0, 0) to (0, 0, 0): the anchor and one cell to its
    /// left, when the model faces forward.
    /// </summary>
    private static readonly Vector3i _twoWide = new(2, 1, 1);

    public static BlockType[] Declare() =>
    [
        new(198, Iron, new EndRodBlock("end_rod", "end_rod") { name = "End Rod" }) { Glow = 15 },
        new(199, Wood, new JsonBlock("ladder_3d", "planks_oak") { name = "Ladder 3D" }),
        new(ShipModels.BlockId, Iron,
            [.. ShipModels.All.Select(model => Model(model.Name, Ship, model.File, (model.Cells.Min, model.Cells.Max)))]),
        new(235, Wood,
            new ThirdPartyModelBlock(Room, "fancy_desk") { name = "Desk", Dimension = _twoWide },
            Model("Table", Room, "simple_table_inventory"),
            Model("Computer", House, "computer"),
            Model("Counter", Room, "counter"),
            Model("Cabinet", Room, "cabinet_small"),
            Model("Grill", House, "grill"),
            Model("Barrel", Room, "barrel"),
            Model("Sink", Room, "sink"),
            Model("Printer", House, "printer"),
            Model("Commode", Room, "commode"),
            new ThirdPartyModelBlock(Room, "bed") { name = "Bed", Dimension = _twoWide }),
        new(236, Iron, Model("Spring", "Furture", "carpet_orange")),
        new(237, Iron,
            Chair("Park Bench", House, "park_bench_single", 0.68f),
            Chair("Grand Chair", House, "grand_chair", 0.6f),
            Chair("Blue Chair", Room, "whing_chair_blue", 0.58f),
            Chair("Green Chair", Room, "whing_chair_green", 0.58f),
            Chair("Chair", Room, "whing_chair", 0.58f),
            Chair("Red Chair", Room, "whing_chair_red", 0.58f),
            Chair("Fancy Chair", Room, "chair_fancy", 0.68f),
            Chair("Scifi Chair", Ship, "carpet_gray", 0.58f),
            Chair("Scifi Chair Small", Ship, "carpet_orange", 0.58f)),
    ];

    /// <summary>
    /// Without cells both corners are zero, so HasManyCells is false and the model reserves only
    /// the cell where it is placed.
    /// </summary>
    private static Block Model(string name, string pack, string model, (Vector3i, Vector3i) cells = default) =>
        new ThirdPartyModelBlock(pack, model) { name = name, Cells = cells };

    private static Block Chair(string name, string pack, string model, float seat) =>
        new ChairBlock(pack, model) { name = name, DeltaHeight = seat };
}
