namespace VoxelEngine;

/// <summary>Takes up its whole cell without being seen.</summary>
public class InvisibleBlock(bool stopsPlayers) : Block
{
    public override bool isSolid => stopsPlayers;
    public override bool GivesWay => !stopsPlayers;

    public override bool HasFlatTop(DataBlock cell) => false;

    public override void Init() => collider = new CubeBlockCollider(this);
}
