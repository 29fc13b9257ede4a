namespace Quorvanel.Bench;

/// <summary>What it costs a frame when the floor of the block party or of the TNT run changes.</summary>
internal static class FloorsBench
{
    public static void Run() => WorldBench.InStartedGame(() =>
    {
        ChangeStage();
        RemoveBlock();
    });

    private static void ChangeStage()
    {
        var meta = ClassesManager.GetMapMeta<BlockPartyMapMeta>(GameIds.BlockParty, MapLayouts.BlockParty.Name)!;
        var floor = new BlockPartyStage(WorldBench.Open(meta), meta);
        var stage = floor.CreateStageData(30);
        var seconds = Figure.BestSeconds(300, () =>
        {
            stage.colorsShift ^= 1;
            floor.BuildStage(stage);
        });
        Figure.Print("floors.stage", seconds * 1e3, "ms");
    }

    /// <summary>Removes a block in the middle of a piece of the tower that is nearly full.</summary>
    private static void RemoveBlock()
    {
        var meta = ClassesManager.GetMapMeta<TNTRunMapMeta>(GameIds.TntRun, "Tower")!;
        var floors = new TNTRunFloors(WorldBench.Open(meta), meta);
        var top = floors.Below(meta.maxBlock.y)!;
        Figure.Print("floors.reset", Figure.BestSeconds(50, Reset) * 1e3, "ms");
        var seconds = Enumerable.Range(0, 50).Min(_ =>
        {
            Reset();
            return Figure.BestSeconds(1, () =>
            {
                top.RemoveTntBlock(top.IndexOf(new Vector3i(22, 0, 22)));
                floors.RedrawNearest(Vector3.Zero);
            });
        });
        Figure.Print("floors.hole", seconds * 1e3, "ms");

        void Reset()
        {
            floors.Reset(null);
            floors.RedrawAll();
        }
    }
}
