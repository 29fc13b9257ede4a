namespace Quorvanel;

/// <summary>The dance floor, which is built into the map from the pattern of a stage.</summary>
public sealed class BlockPartyStage
{
    /// <summary>The id of the block whose sub-type is its colour.</summary>
    public const int COLOR_BLOCK_ID = 159;

    private readonly Map _map;
    private readonly Vector3i _minStagePos, _maxStagePos;
    private readonly BlockPartyFloorDatas _floors;
    private readonly FloorRenderer _renderer;

    /// <summary>The floor's cells, in the order that patterns use.</summary>
    private readonly Vector3i[] _cells;

    /// <summary>The pattern that is on the floor now.</summary>
    private (BlockPartyFloorData Pattern, int Shift, int? OnlyColor) _built;

    public BlockPartyStage(MapManager mapManager, BlockPartyMapMeta meta)
    {
        _map = mapManager.map;
        _minStagePos = meta.FromRaw(meta.minStagePos);
        _maxStagePos = meta.FromRaw(meta.maxStagePos);
        _cells = [.. Enumerable.Range(0, Width * Depth).Select(i => _minStagePos + new Vector3i(i % Width, 0, i / Width))];
        foreach (var cell in _cells)
            mapManager.SetBlockAndRebuild(cell, DataBlock.empty);
        _floors = Records.Decode<BlockPartyFloorDatas>(Resources.Bytes(BlockPartyFloorDatas.Path));
        _renderer = new FloorRenderer(mapManager, GetLight);
    }

    /// <summary>The players' spawn point, in the middle of the floor.</summary>
    public Vector3 stageCenterPosition => (_minStagePos + _maxStagePos) / 2 + Vector3i.up;

    public IReadOnlyList<Vector3i> Cells => _cells;

    private int Width => _maxStagePos.x - _minStagePos.x + 1;

    private int Depth => _maxStagePos.z - _minStagePos.z + 1;

    public static DataBlock BlockOf(int color) => new(COLOR_BLOCK_ID, (byte)color);

    /// <summary>Creates the start of a stage with a random pattern, random colours, and the colour that will be called.</summary>
    public BlockPartyStageData CreateStageData(int round)
    {
        var random = GameRandom.Shared;
        var stage = new BlockPartyStageData { round = round, colors = BlockPartyStageData.ColorsIn(round) };
        stage.Begin(BlockPartyStageStatus.Preview, BlockPartyStageData.PreviewSeconds);
        stage.colorsSub = random.Next(_floors.floors[stage.colors].Length);
        stage.colorsShift = random.Next(BlockPartyFloorDatas.AllColors);
        var present = PatternOf(stage)!.colorsCount.Keys;
        stage.colorKept = BlockPartyFloorData.Shift(present.ElementAt(random.Next(present.Count)), stage.colorsShift);
        return stage;
    }

    /// <summary>Whether the stage's pattern exists in this version of the game.</summary>
    public bool CanBuild(BlockPartyStageData stage) => PatternOf(stage) != null;

    /// <summary>
    /// Builds the whole pattern or only the called colour, depending on
    /// the stage's status. Does nothing if that is on the floor already.
    /// </summary>
    public void BuildStage(BlockPartyStageData stage)
    {
        int? onlyColor = stage.status == BlockPartyStageStatus.SingleColor ? stage.colorKept : null;
        if (PatternOf(stage) is not { } pattern || _built == (pattern, stage.colorsShift, onlyColor))
            return;
        _built = (pattern, stage.colorsShift, onlyColor);
        for (var index = 0; index < _cells.Length; index++)
        {
            var color = pattern.GetBlockColor(index, stage.colorsShift);
            _map.SetBlock(_cells[index], onlyColor == null || color == onlyColor ? BlockOf(color) : DataBlock.empty);
        }
        _renderer.Draw(_cells);
    }

    private BlockPartyFloorData? PatternOf(BlockPartyStageData stage) =>
        _floors.floors.GetValueOrDefault(stage.colors)?.ElementAtOrDefault(stage.colorsSub);

    /// <summary>Returns full light for the floor, so that colours look the same in shadows and at night.</summary>
    private Lightmap.Values GetLight(Vector3i pos) =>
        pos.y == _minStagePos.y && _map.GetBlock(pos).hasValue ? FloorRenderer.Solid : FloorRenderer.FullLight;
}
