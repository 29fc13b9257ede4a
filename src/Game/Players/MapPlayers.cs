/*
 * Answers a map's questions about players and applies its effects to them, asking PlayersManager
 * afresh on each call and keeping no state.
 */
namespace Quorvanel;

internal sealed class MapPlayers : IMapPlayers
{
    public (Vector3 Position, Vector2 HeadDirection)? Local =>
        PlayersManager.activeLocalPlayer is { } player ? (player.position, player.headDirection) : null;

    /// <summary>
    /// Only the feet count, not a head in the cell; the dead and spectators are ignored.
    /// </summary>
    public bool IsStoodOn(Vector3i cell) => PlayersManager.ExistPlayers(player => player.IsAlive && player.FeetCell == cell);

    public Vector3? StopBeam(in Segment beam, float damage)
    {
        if (PlayersManager.GetHitPlayerInformation(beam, static player => player.IsAlive && !player.isUntouchable) is not { } hit)
            return null;
        // Remote players and a local one who can build still stop the beam, but take no damage
        // here.
        if (hit.player is LocalPlayer { canCraft: false } victim)
            victim.ReceiveLocalDamage(damage);
        return hit.hitPosition;
    }

    public void LiftOut(Map map, Vector3i cell)
    {
        // Feet go 0.1 above the cell's top: cell height 4 gives 5.1.
        if (map == MapsManager.activedMap && PlayersManager.activeLocalPlayer is { } player && player.IsIntersectedWithBlockPos(cell))
            player.position = player.position with { Y = cell.y + 1.1f };
    }

    public Texture? TakeScreenshot(int width, int height)
    {
        // Without the outline of the block in view, which returns in the next frame.
        VECursor.ResetCursor();
        return PlayersManager.activeLocalPlayer?.mcController.CaptureViewportToTexture(width, height);
    }
}
