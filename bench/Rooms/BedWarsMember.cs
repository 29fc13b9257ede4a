using Quorvanel.Services;

namespace Quorvanel.Bench;

/// <summary>A member who walks about on the map of a round and places or breaks a block each second.</summary>
internal sealed class BedWarsMember(Uri server, int number) : RoomGuest(server, number)
{
    private const int StatesAnEdit = 5;

    private int _sent;

    /// <summary>The round's parameters that a late joiner gets when this member is the master.</summary>
    public NetworkMsgResponseData Round { get; set; } = new();

    protected override NetworkMsgResponseData DescribeRound() => Round;

    /// <summary>Sends the next state to the master.</summary>
    /// <param name="home">Free air, where the blocks are placed.</param>
    public void Act(Vector3i home)
    {
        var time = (float)(_sent * MsgUpdatePlayer.Interval);
        var state = new NetworkMsgPlayerRegularData
        {
            bool_values = NetworkMsgPlayerRegularData.Badge | NetworkMsgPlayerRegularData.Grounding,
            lapsedTime = time,
            position = home + new Vector3(MathF.Sin(time), 0, MathF.Cos(time)) * 3,
            headDirection = new Vector2(10, time * 60 % 360),
            targetVelocity = VEConfiguration.moveSpeed,
            equipedItem = $"BK_{BlockId.Wool}_0",
            appearance = _sent == 0 ? Dress() : null,
            game_data = new NetworkMsgPlayerRegularDataGame { teamId = (sbyte)((_number + 1) / 2) },
            actions = [],
        };
        state.SetByteValues(GameStatus.Playing, StandOnMapCategory.Game, BlockDirection.Forward);
        if ((_sent + _number) % StatesAnEdit == 0)
        {
            state.actions.Add(new NetworkMsgPlayerCraft
            {
                type = _sent / StatesAnEdit % 2 == 0 ? ActionCraftType.PutBlock : ActionCraftType.Destroy,
                position = home,
                parameters = $"{BlockId.Wool},0,0",
                occurredTime = time,
            });
        }
        Rooms.Call("OnMsgUpdatePlayerLater", CallTarget.Master, Records.Encode(state));
        _sent++;
    }

    protected override NetworkMsgPlayerAppearanceData Dress() => new NetworkMsgPlayerAppearancePlayer();
}
