namespace Quorvanel;

/// <summary>
/// Data of the player that is stored beside the record, and is loaded, saved and unloaded together with it. A subsystem sets the
/// callbacks that it needs, and <see cref="Startup"/> lists all parts.
/// </summary>
public sealed record PlayerDataPart
{
    /// <summary>Called when the record is loaded. The player's folder is <see cref="VEPlayerData.SessionPath"/>.</summary>
    public Action? Load { get; init; }

    /// <summary>Called like <see cref="Load"/>, for loading that takes several frames. The next part waits for it.</summary>
    public Func<IEnumerator<Wait>>? LoadInSteps { get; init; }

    /// <summary>Saves what has changed, and returns whether the files are up to date.</summary>
    public Func<bool>? Save { get; init; }

    /// <summary>Called when the player's record is unloaded. Must not write any file.</summary>
    public Action? Forget { get; init; }
}
