namespace Quorvanel;

/// <summary>
/// The video ads that players watch for a reward. The game plays clips of its own, so one is available whenever none is running.
/// There are no ads between rooms.
/// </summary>
public sealed class VEAdvertisements : VEComponent
{
    private const string RewardedPlacement = "rewardedVideo";

    private PanelAdClip? _clip;

    public static VEAdvertisements Instance => VEPersistent.GetManager(ref field);

    /// <summary>Returns the placement of an ad with a reward, or null while none is available.</summary>
    public string? GetRewardAdvertisementReady() => _clip is { active: true } ? null : RewardedPlacement;

    /// <param name="placement_id">A placement that is available.</param>
    /// <param name="action">Callback that gets whether the clip was watched to its end.</param>
    public void ShowAdvertisement(string placement_id, Action<bool>? action)
    {
        if (placement_id != GetRewardAdvertisementReady())
        {
            action?.Invoke(false);
            return;
        }
        _clip = PanelsManager.ShowUIPanel<PanelAdClip>();
        _clip.OnEnded = action;
    }
}
