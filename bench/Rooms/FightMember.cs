using Quorvanel.Services;

namespace Quorvanel.Bench;

/// <summary>
/// A member who runs about with a submachine gun and fires it all the time, at walls and at the local player, and now and
/// then throws a grenade.
/// </summary>
internal sealed class FightMember(Uri server, int number, string game = GameIds.CopsAndRobbers) : RoomGuest(server, number)
{
    private const int ShotsAState = 2, StatesAGrenade = 15;
    private const float Radius = 5;

    private int _sent;

    /// <summary>Sends the next state to all.</summary>
    /// <param name="arena">Where they fight.</param>
    /// <param name="fires">Whether the fight has begun.</param>
    /// <param name="victim">Who is hit by every tenth shot, which does no damage: the fight must go on.</param>
    public void Act(Vector3 arena, PlayerBase victim, bool fires)
    {
        var time = (float)(_sent * MsgUpdatePlayer.Interval);
        var angle = time * VEConfiguration.moveSpeed / Radius + _number;
        var place = arena + new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle)) * Radius;
        var state = new NetworkMsgPlayerRegularData
        {
            bool_values = NetworkMsgPlayerRegularData.Badge | NetworkMsgPlayerRegularData.Grounding,
            lapsedTime = time,
            position = place,
            headDirection = new Vector2(0, float.RadiansToDegrees(angle) % 360 + 180),
            targetVelocity = VEConfiguration.moveSpeed,
            equipedItem = "GN_R5",
            appearance = _sent == 0 ? Dress() : null,
            game_data = new NetworkMsgPlayerRegularDataGame
            {
                teamId = (sbyte)(_number + 1),
                gameRelatedData = game == GameIds.BattleRoyale
                    ? Records.Encode(new SkyrendPlayerData())
                    : Records.Encode(new VavoRIdudePlayerData { teamId = (TeamId)(1 + _number % 2) }),
            },
            actions = [],
        };
        state.SetByteValues(GameStatus.Playing, StandOnMapCategory.Game, BlockDirection.Forward);
        for (var shot = 0; fires && shot < ShotsAState; shot++)
            state.actions.AddRange(Shoot(place + new Vector3(0, 1.5f, 0), arena + Vector3.UnitY, victim, time + shot / 10f));
        if (fires && (_sent + _number) % StatesAGrenade == 0)
            state.actions.Add(Act(VavoRIdudeAction.ThrowGrenade, place + new Vector3(0, 1.5f, 0), "O5,30,0,0.7,0.7", time));
        Rooms.Call("OnMsgUpdatePlayerNow", CallTarget.Others, Records.Encode(state));
        _sent++;
    }

    protected override NetworkMsgPlayerAppearanceData Dress() => new NetworkMsgPlayerAppearancePlayer { skin = "ct" };

    private NetworkMsgPlayerLogicRelated Act(VavoRIdudeAction action, Vector3 place, string? text, float time) => new()
    {
        game = game,
        action = (byte)action,
        position = place,
        parameters = text,
        occurredTime = time,
    };

    private IEnumerable<NetworkMsgPlayerAction> Shoot(Vector3 muzzle, Vector3 target, PlayerBase victim, float time)
    {
        var way = Vector3.Normalize(target - muzzle);
        yield return (_sent + _number) % 5 == 0
            ? Act(VavoRIdudeAction.HitEnemy, target, $"{victim.identify},0,{way.X},0,{way.Z}", time)
            : Act(VavoRIdudeAction.HitBlock, target, "0,1,0,1,0", time);
        var ray = $"{muzzle.X},{muzzle.Y},{muzzle.Z},{way.X},{way.Y},{way.Z},{target.X},{target.Y},{target.Z}\t";
        yield return Act(VavoRIdudeAction.Fire, muzzle, ray, time);
    }
}
