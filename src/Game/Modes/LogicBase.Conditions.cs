namespace Quorvanel;

/// <content>Lets players who leave the room during a round, and join it again, go on with what they had left.</content>
public abstract partial class LogicBase
{
    /// <summary>The last known conditions of the round's players by id, also of those who have left the room.</summary>
    public Dictionary<string, PlayerCondition?> Conditions { get; } = [];

    /// <summary>Whether the local player has left this round dead or as a spectator, and come back to it.</summary>
    protected bool HasDroppedOut => Conditions.GetValueOrDefault(VEPlayerData.Identify) is { health: <= 0 };

    /// <summary>The condition in which the local player has left this round alive; null for players who begin anew.</summary>
    protected PlayerCondition? FormerCondition =>
        Conditions.GetValueOrDefault(VEPlayerData.Identify) is { health: > 0 } condition ? condition : null;

    /// <summary>Returns the local player's condition, which is sent to the others with each state of the round.</summary>
    public virtual PlayerCondition DescribeCondition() => new() { health = Player.IsAlive ? Player.hp : 0 };

    /// <summary>Gives a player who has come back no more health than before.</summary>
    protected void RestoreHealth() => Player.hp = MathF.Min(Player.hp, FormerCondition?.health ?? LocalPlayer.FullHealth);
}
