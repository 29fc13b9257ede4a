using MessagePack;

namespace Quorvanel;

/// <summary>The batch of states that the master of a large room collects and sends on.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerMessages
{
    /// <summary>The states by the actor number of their sender, the oldest first.</summary>
    [Key(0)] public Dictionary<int, List<RelayedState>?>? messages;

    /// <summary>A pool of empty lists.</summary>
    private readonly Stack<List<RelayedState>> _spareLists = [];

    private int _messages_count;
    private double _next_time_send_messages;

    public void AddMessage(int actorNumber, byte[] state)
    {
        messages ??= [];
        if (messages.GetValueOrDefault(actorNumber) is not { } states)
            messages[actorNumber] = states = _spareLists.TryPop(out var spare) ? spare : [];
        states.Add(new RelayedState(state, null));
        _messages_count++;
    }

    /// <summary>Returns whether the batch is old enough to be sent, or holds as many states as there are players.</summary>
    public bool NeedSendMessages() =>
        Time.Real >= _next_time_send_messages || _messages_count >= PlayersManager.GetAllPlayersCount();

    public void ResetMessages()
    {
        messages ??= [];
        foreach (var states in messages.Values)
        {
            states!.Clear();
            _spareLists.Push(states);
        }
        messages.Clear();
        _messages_count = 0;
        _next_time_send_messages = Time.Real + MsgUpdatePlayer.Interval;
    }
}
