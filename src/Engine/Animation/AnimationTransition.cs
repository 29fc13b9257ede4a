namespace Quorvanel.Engine;

/// <summary>Leads from one animation state to another as soon as all its conditions are true.</summary>
/// <param name="From">
/// The name of the old state; null for any state. A transition from any state restarts a playing state only by a trigger.
/// </param>
public sealed record AnimationTransition(string? From, string To)
{
    /// <summary>A trigger that must be set. Taking the transition resets it.</summary>
    public string? Trigger { get; init; }

    public Func<Animator, bool>? When { get; init; }

    /// <summary>Whether the old state must have played to its end once.</summary>
    public bool AtEnd { get; init; }

    /// <summary>Seconds of cross-fade between the old and the new state.</summary>
    public float Fade { get; init; } = 0.15f;
}
