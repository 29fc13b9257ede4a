/*
 * Gives tests an empty scene, a screen of fixed size, idle input and default light and sound.
 * Nothing is drawn to a real window unless the caller sets one up afterwards, as DrawnScene does
 * with its device.
 */
using System.Numerics;

namespace Quorvanel.Engine.Tests;

/// <summary>Resets all static state, so that no test depends on the ones before it.</summary>
internal static class CleanSlate
{
    public static void Make()
    {
        Scene.Clear();
        Script.ForgetQueries();
        Preferences.Forget();
        Screen.Start(1366, 768);
        Window.Main = new NullWindow();
        Time.Scale = 1;

        Input.ReleaseAll();
        Input.PointerMoved(Vector2.Zero, Vector2.Zero);
        Input.BeginFrame();

        // This replaces a real device too, so one must be assigned after this call.
        Rendering.Device = new NullDevice();
        Rendering.Ambient = Rendering.FirstAmbient;
        Rendering.Sky = null;
        Rendering.Atmosphere = Atmosphere.Noon;
        Rendering.WorldLayers = 0;
        Rendering.Fog = default;
        Rendering.Values.Clear();

        Audio.Listener = null;
        Audio.Volume = 1;
    }
}
