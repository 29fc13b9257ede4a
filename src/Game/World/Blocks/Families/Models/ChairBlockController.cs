namespace VoxelEngine;

/// <summary>
/// Lets players sit down on chairs. There is no list of taken seats: a seat is taken while a player sits there. If two players
/// take one at the same moment, the master of the room makes the second one stand up.
/// </summary>
public sealed class ChairBlockController(ChairBlock block) : ThirdPartyModelBlockController(block)
{
    public override bool OnClick(Map map, Vector3i pos, IBlockUser? user)
    {
        user?.SitDown(pos);
        return true;
    }
}
