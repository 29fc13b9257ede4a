namespace Quorvanel;

/// <summary>How the local player goes on watching a round, after dropping out of it or joining too late.</summary>
/// <param name="role">What spectators of the game may do. The player watches for as long as this role lasts.</param>
/// <param name="findPlace">Returns where a spectator appears.</param>
/// <param name="chooseHud">Chooses the HUD's layout; without it, that of the round stays.</param>
public sealed class Spectator(PlayerRole role, Func<Vector3> findPlace, Action? chooseHud = null)
{
    public bool IsWatching => ReferenceEquals(Player.Role, role);

    private static LocalPlayer Player => PlayersManager.localPlayer;

    /// <summary>Makes a spectator of the player. Where that is a jump in the picture, do it behind a dark screen.</summary>
    public void Begin()
    {
        Appear();
        if (chooseHud == null)
            Player.TakeRole(role);
        else
            LogicBase.EnterRole(role, chooseHud);
    }

    /// <summary>Is called in every pass of the round: a spectator who falls out of the world, or dies, appears again.</summary>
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
            LogicBase.Spawn(map, findPlace());
    }
}
