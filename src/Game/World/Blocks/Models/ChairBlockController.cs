using Quorvanel;

namespace VoxelEngine;

/// <summary>
/// Nobody keeps a list of seats: one is taken while somebody sits there. If two players take one at the same moment, the
/// master of the room sends the second away.
/// </summary>
public sealed class ChairBlockController(ChairBlock block) : ThirdPartyModelBlockController(block)
{
    public static bool IsTaken(Vector3i pos) =>
        PlayersManager.ExistPlayers(player => player.IsAlive && player.IsSitDown && player.FeetCell == pos);

    public override bool OnClick(Map map, Vector3i pos)
    {
        if (PlayersManager.activeLocalPlayer is not { CanSitDown: true, IsSitDown: false } player || IsTaken(pos))
            return true;

        var stoodAt = player.position;
        player.IsSitDown = true;
        player.position = pos + new Vector3(0.5f, 0, 0.5f);
        player.RefreshPlayerModel();
        player.AddNetworkMsgAction(new NetworkMsgPlayerAdvancedOperation
        {
            position = pos,
            action_id = BlockOperations.SitDown,
            action_content = FormattableString.Invariant($"{stoodAt.X},{stoodAt.Y},{stoodAt.Z}"),
        });
        return true;
    }
}
