namespace VoxelEngine;

/// <summary>Takes up its whole cell without being seen.</summary>
public class InvisibleBlock(bool stopsPlayers) : Block
{
    public override bool isSolid => stopsPlayers;
    public override bool GivesWay => !stopsPlayers;

    public override bool HasFlatTop(DataBlock cell) => false;

    public override void Init() => collider = new CubeBlockCollider(this);
}

/// <summary>Stops players, but no light.</summary>
public sealed class BarrierBlock() : InvisibleBlock(stopsPlayers: true)
{
    public override byte lightAlpha => AirAlpha;
}
