namespace Quorvanel;

/// <summary>
/// Data of the player's own that lies beside the record, and is loaded, saved and forgotten together with it. A subsystem sets what
/// it needs of these, and <see cref="Startup"/> lists them all.
/// </summary>
public sealed record PlayerDataPart
{
    /// <summary>Called when the record is there. The player's folder is <see cref="VEPlayerData.SessionPath"/>.</summary>
    public Action? Load { get; init; }

    /// <summary>The same for what takes several frames. The next part waits for it.</summary>
    public Func<IEnumerator<Wait>>? LoadInSteps { get; init; }

    /// <summary>Writes what has changed, and returns whether the files are up to date now.</summary>
    public Func<bool>? Save { get; init; }

    /// <summary>Called when another player follows, or none. Must not write anything.</summary>
    public Action? Forget { get; init; }
}
