namespace Quorvanel;

/// <summary>
/// The clips that players watch for a reward. The game plays its own, so one is ready whenever none is running, and there are
/// none for the breaks between rooms.
/// </summary>
public sealed class VEAdvertisements : VEComponent
{
    private const string RewardedPlacement = "rewardedVideo";

    private static VEAdvertisements? _instance;

    /// <summary>Who waits for the running clip. It is told once.</summary>
    private Action<bool>? _action;

    private PanelAdClip? _clip;

    public static VEAdvertisements Instance => _instance is { IsDestroyed: false }
        ? _instance
        : _instance = VEPersistent.instance.CreateChild<VEAdvertisements>("Advertisements");

    /// <summary>The placement to show for a reward; null while there is none.</summary>
    public string? GetRewardAdvertisementReady() => _clip is { active: true } ? null : RewardedPlacement;

    /// <summary>The placement to show between two rooms; null while there is none.</summary>
    public string? GetInterstitialAdvertisementReady() => null;

    /// <param name="placement_id">One that is ready.</param>
    /// <param name="action">Is told whether the clip was watched to its end.</param>
    public void ShowAdvertisement(string placement_id, Action<bool>? action)
    {
        if (placement_id != GetRewardAdvertisementReady())
        {
            action?.Invoke(false);
            return;
        }
        _action = action;
        _clip = PanelsManager.ShowUIPanel<PanelAdClip>();
        _clip.OnEnded = Finish;
    }

    private void Finish(bool wasWatched)
    {
        var action = _action;
        _action = null;
        action?.Invoke(wasWatched);
    }
}
