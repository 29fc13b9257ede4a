/*
 * Plays a second player opposite the local one on a playground. The constructor announces the
 * player, places it three units from the local one and sends a first state. After that a test
 * edits State or passes actions, which are encoded, decoded again and processed like a message
 * from a room member. Send leaves time standing, while Do also steps the playground twice. The
 * static helpers only build actions and send nothing.
 */
using System.Numerics;
using Quorvanel.Services;
using State = Quorvanel.NetworkMsgPlayerRegularData;

namespace Quorvanel.Game.Tests;

/// <summary>
/// Another player on the playground, whose messages a test writes. They arrive serialized, and the game validates them.
/// </summary>
internal sealed class FarPlayer
{
    private readonly Playground _ground;
    private readonly RoomMember _member;

    public FarPlayer(Playground ground, string id, StandOnMapCategory map = StandOnMapCategory.Game)
    {
        _ground = ground;
        _member = new RoomMember(2, id);
        // The connection has to come first, because it creates the remote player that the next
        // line looks up.
        PlayersManager.OnRemotePlayerConnected(id, new NetworkMsgPlayerData { nickName = id }, null);
        Shown = PlayersManager.GetRemotePlayer(id)!;
        State.position = ground.Player.position + new Vector3(0, 0, 3);
        State.appearance = new NetworkMsgPlayerAppearancePlayer();
        // This sends the first message, so position and appearance must be set by now.
        StandOn(map);
    }

    /// <summary>A painting that covers a single block.</summary>
    public static ItemPainting SmallPainting => ItemAlbumsManager.Albums[0].paintings.Values
        .First(painting => painting.itemPaintingMeta is { blockWidth: 1, blockHeight: 1 });

    public RemotePlayer Shown { get; }

    /// <summary>The next message to send.</summary>
    public State State { get; } = new() { bool_values = State.Grounding };

    public static NetworkMsgPlayerCraft Put(Vector3i cell, string parameters = "1,0,0") =>
        new() { type = ActionCraftType.PutBlock, position = cell, parameters = parameters };

    public static NetworkMsgPlayerCraft Destroy(Vector3i cell) => new() { type = ActionCraftType.Destroy, position = cell };

    public static NetworkMsgPlayerAdvancedOperation Operate(Vector3i cell, string id, string? content) =>
        new() { position = cell, action_id = id, action_content = content };

    /// <summary>Asks the master to hang up a small painting.</summary>
    public static NetworkMsgPlayerCraftDecoration Hang(Vector3i cell, string? creator, int localId) => new()
    {
        creator = creator,
        localId = localId,
        decoration = new ChunkDecorationPainting
        {
            index = localId,
            albumId = SmallPainting.itemAlbum.id,
            paintingId = SmallPainting.itemPaintingMeta.id,
            min = cell,
            max = cell + Vector3i.one,
            blockMin = cell,
            blockMax = cell,
            forward = Vector3.UnitZ,
        },
    };

    public void StandOn(StandOnMapCategory map)
    {
        State.SetByteValues(GameStatus.Idle, map, BlockDirection.Forward);
        Do();
    }

    /// <summary>Sends the state, without letting any time pass.</summary>
    public void Send(params NetworkMsgPlayerAction[] actions)
    {
        // The actions of the previous message are replaced, even by an empty list, so none is sent
        // twice.
        State.actions = [.. actions];
        Send(Records.Encode(State));
        // The appearance goes out with one message only. Later ones carry none until Wear or a
        // test sets it again.
        State.appearance = null;
    }

    /// <summary>
    /// Takes raw bytes, so a test can also send damaged ones. What cannot be decoded as a state
    /// never reaches the message handler.
    /// </summary>
    public void Send(byte[] bytes)
    {
        if (Records.TryDecode<State>(bytes, "A state", out var state))
            MsgUpdatePlayer.ProcessPlayerMessage(_member, wasMaster: false, state);
    }

    /// <summary>Sends the state, and waits until its actions have had their effect.</summary>
    public void Do(params NetworkMsgPlayerAction[] actions)
    {
        Send(actions);
        _ground.Step();
        _ground.Step();
    }

    /// <summary>
    /// The appearance is sent at once, together with whatever else State holds at that moment, and
    /// two steps pass before this returns.
    /// </summary>
    public void Wear(NetworkMsgPlayerAppearanceData appearance)
    {
        State.appearance = appearance;
        Do();
    }
}
