using Quorvanel;

namespace VoxelEngine;

/// <summary>
/// The object that outlives all scenes. Objects that must survive a change of scene are its children, and tasks run on it when
/// they must not end with the screen that started them.
/// </summary>
public sealed class VEPersistent : VEComponent, IQuit
{
    public static VEPersistent instance => field is { IsDestroyed: false } ? field : field = Create();

    /// <summary>Returns a manager that outlives all scenes. It is created on first use.</summary>
    public static T GetManager<T>(ref T? manager) where T : VEComponent, new() =>
        manager is { IsDestroyed: false } ? manager : manager = instance.CreateChild<T>(typeof(T).Name);

    /// <summary>Switches an object off after some seconds of game time.</summary>
    public void SwitchOffLater(GameObject target, float seconds) => StartTask(SwitchOff(target, seconds));

    public void Quit() => Save();

    protected override void OnEnable() => Window.LostFocus += Save;

    protected override void OnDisable() => Window.LostFocus -= Save;

    private static void Save() => VEPlayerData.SavePlayerData(force_update: false);

    private static IEnumerator<Wait> SwitchOff(GameObject target, float seconds)
    {
        yield return Wait.Seconds(seconds);
        target.IsActive = false;
    }

    private static VEPersistent Create() =>
        new GameObject("Persistents") { SurvivesScenes = true }.AddComponent<VEPersistent>();
}
