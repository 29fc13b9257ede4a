using Quorvanel;

namespace VoxelEngine;

/// <summary>
/// The object that outlives all scenes. Objects that must survive a change of scene are its children, and tasks run on it when
/// they must not end with the screen that started them.
/// </summary>
public sealed class VEPersistent : VEComponent, IUpdate, IQuit
{
    public static VEPersistent instance => field is { IsDestroyed: false } ? field : field = Create();

    /// <summary>Returns a manager that outlives all scenes. It is created on first use.</summary>
    public static T GetManager<T>(ref T? manager) where T : VEComponent, new() =>
        manager is { IsDestroyed: false } ? manager : manager = instance.CreateChild<T>(typeof(T).Name);

    public List<VEDelayedDisableGameObject> DelayedDisableGameObjects { get; } = [];

    public void Update()
    {
        for (var at = DelayedDisableGameObjects.Count - 1; at >= 0; at--)
        {
            var delayed = DelayedDisableGameObjects[at];
            delayed.Life -= Time.Delta;
            if (delayed.Life > 0)
                continue;
            delayed.Target.IsActive = false;
            DelayedDisableGameObjects.RemoveAt(at);
        }
    }

    public void Quit() => Save();

    protected override void OnEnable() => Window.LostFocus += Save;

    protected override void OnDisable() => Window.LostFocus -= Save;

    private static void Save() => VEPlayerData.SavePlayerData(force_update: false);

    private static VEPersistent Create() =>
        new GameObject("Persistents") { SurvivesScenes = true }.AddComponent<VEPersistent>();
}
