namespace Quorvanel.Engine;

/// <summary>A way from one state to another, taken as soon as all that it asks for holds.</summary>
/// <param name="From">Null for any state. Only a trigger leads from there to the state that already plays.</param>
public sealed record AnimationTransition(string? From, string To)
{
    /// <summary>A trigger that must be set. Taking the transition uses it up.</summary>
    public string? Trigger { get; init; }

    public Func<Animator, bool>? When { get; init; }

    /// <summary>Whether the old state must have run to its end once.</summary>
    public bool AtEnd { get; init; }

    /// <summary>Seconds in which the old pose gives way to the new state.</summary>
    public float Fade { get; init; } = 0.15f;
}
