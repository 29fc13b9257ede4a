namespace VoxelEngine;

/// <summary>
/// Nobody keeps a list of seats: one is taken while somebody sits there. If two players take one at the same moment, the
/// master of the room sends the second away.
/// </summary>
public sealed class ChairBlockController(ChairBlock block) : ThirdPartyModelBlockController(block)
{
    public override bool OnClick(Map map, Vector3i pos, IBlockUser? user)
    {
        user?.SitDown(pos);
        return true;
    }
}
