/*
 * Produces the traffic of a busy player without simulating one. Each call of Act derives time,
 * place, pet and edits from the member's number and the count of states sent so far, so every run
 * sends the same movements. The count goes up last, because Dress and Build are chosen by its
 * current value.
 */
using Quorvanel.Services;

namespace Quorvanel.Bench;

/// <summary>A member who circles with a pet, and places or breaks a block each second.</summary>
internal sealed class CrowdMember(Uri server, int number) : RoomGuest(server, number)
{
    private const int StatesAnEdit = 5;
    private const float Radius = 3;

    private int _sent;

    /// <summary>Sends the next state to the master.</summary>
    /// <param name="spawn">Where the crowd gathers.</param>
    public void Act(Vector3 spawn)
    {
        var time = (float)(_sent * MsgUpdatePlayer.Interval);
        // Members stand in rows of six, 3 apart. Number 8 is in column 2 of row 1, at x = 2 * 3 -
        // 8 = -2 and z = 1 * 3 + 3 = 6 from the spawn.
        var home = spawn + new Vector3(_number % 6 * 3 - 8, 0, _number / 6 * 3 + 3);
        // The distance walked divided by the radius is the angle in radians, so the member moves
        // at just the speed it reports.
        var angle = time * VEConfiguration.moveSpeed / Radius;
        var place = home + new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle)) * Radius;
        var pet = place + Vector3.UnitX;
        var state = new NetworkMsgPlayerRegularData
        {
            bool_values = NetworkMsgPlayerRegularData.Badge | NetworkMsgPlayerRegularData.Grounding,
            lapsedTime = time,
            position = place,
            headDirection = new Vector2(10, float.RadiansToDegrees(angle) % 360 + 90),
            targetVelocity = VEConfiguration.moveSpeed,
            equipedItem = $"BK_{BlockId.Planks}_0",
            appearance = _sent == 0 ? Dress() : null,
            actions = [new NetworkMsgPlayerUpdatePet { occurredTime = time, pos_x = pet.X, pos_y = pet.Y, pos_z = pet.Z }],
        };
        state.SetByteValues(GameStatus.Idle, StandOnMapCategory.Crafting, BlockDirection.Forward);
        // The number shifts the edits, so that not all members build in the same update: member 7
        // edits at states 3, 8 and 13. The cell does not depend on the time, so a block is broken
        // where it was placed.
        if ((_sent + _number) % StatesAnEdit == 0)
            state.actions.AddRange(Build(Vector3i.Floor(home) + Vector3i.up * 2, time));
        Rooms.Call("OnMsgUpdatePlayerLater", CallTarget.Master, Records.Encode(state));
        _sent++;
    }

    /// <summary>Every third is an animated human. The others wear armour and a cape.</summary>
    protected override NetworkMsgPlayerAppearanceData Dress()
    {
        // Number 3 is the human with index 1. There must be at least one pet, four pieces of
        // armour and a human for each third member.
        var pets = ItemMobsManager.GetMetas(kind => kind.isPetable);
        var armor = ItemArmorsManager.PvpArmors;
        NetworkMsgPlayerAppearanceData look = _number % 3 == 0
            ? new NetworkMsgPlayerAppearanceModern { modelName = ItemHumansManager.GetItemHumans()[_number / 3].name }
            : new NetworkMsgPlayerAppearancePlayer
            {
                cape = ItemSkinsManager.GetDefaultSkinName(ItemSkin.CapeKind),
                helmet = armor[0],
                chestplate = armor[1],
                legs = armor[2],
                boots = armor[3],
            };
        return look with { mobPet = pets[_number % pets.Count].mobName };
    }

    /// <summary>
    /// Edits alternate, as _sent / 5 grows by one between them: state 3 gives 0 and places, state 8
    /// gives 1 and breaks. Within an update they are spread over up to 11/60 s; member 7 is 7/60 s
    /// late.
    /// </summary>
    private NetworkMsgPlayerAction[] Build(Vector3i cell, float time) =>
    [
        new NetworkMsgPlayerActionAnimation { occurredTime = time, type = ActionAnimationType.AttackArmed },
        new NetworkMsgPlayerCraft
        {
            occurredTime = time + _number % 12 / 60f,
            type = _sent / StatesAnEdit % 2 == 0 ? ActionCraftType.PutBlock : ActionCraftType.Destroy,
            position = cell,
            parameters = $"{BlockId.Planks},0,0",
        },
    ];
}
