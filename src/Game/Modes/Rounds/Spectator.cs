namespace Quorvanel;

/// <summary>Lets the local player watch a round, after dropping out of it or joining too late.</summary>
/// <param name="role">The role of spectators. The player is a spectator as long as this role lasts.</param>
/// <param name="findPlace">Returns the position where a spectator appears.</param>
/// <param name="layout">The HUD for spectators; null keeps the present one.</param>
public sealed class Spectator(PlayerRole role, Func<Vector3> findPlace, HUDLayout? layout = null)
{
    public bool IsWatching => ReferenceEquals(Player.Role, role);

    private static LocalPlayer Player => PlayersManager.localPlayer;

    /// <summary>Turns the player into a spectator. If that moves the player, fade to black first.</summary>
    public void Begin()
    {
        Appear();
        if (layout == null)
            Player.TakeRole(role);
        else
            LogicBase.EnterRole(role, layout);
    }

    /// <summary>Respawns a spectator who has died or fallen out of the world. To be called in each pass of the round.</summary>
    public void KeepInWorld()
    {
        if (!IsWatching || !Player.IsKilled && Player.position.Y > 0)
            return;
        Appear();
        Player.TakeRole(role);
    }

    private void Appear()
    {
        Player.OnRevive();
        if (MapsManager.activedMap is { } map)
            Player.Spawn(map, findPlace());
    }
}
