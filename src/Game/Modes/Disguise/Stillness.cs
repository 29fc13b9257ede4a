namespace Quorvanel;

/// <summary>
/// Turns a hider into a real block of the map after standing still for long enough, and back after any movement.
/// </summary>
public sealed class Stillness
{
    /// <summary>The maximum distance in blocks and speed in blocks per second that count as standing still.</summary>
    private const float Tolerance = 0.001f;

    private Vector3 _frozenPosition;

    /// <summary>
    /// The time until the hider turns into a block; null while the hider is moving, or the cell can't be filled.
    /// </summary>
    public VETimer? Timer { get; private set; }

    public static bool IsAtRest(LocalPlayer hider) => hider.velocity <= Tolerance;

    public void Break() => Timer = null;

    public void Update(LocalPlayer hider, Map map, ItemBlock block, int seconds)
    {
        var isFrozen = hider.appearanceType == Appearance.StaticBlock;
        if (!StandsStill(hider, map, isFrozen))
        {
            Break();
            if (isFrozen)
                Thaw(hider, block);
            return;
        }
        if (isFrozen)
            return;
        Timer ??= new VETimer(seconds);
        Timer.UpdateTimer();
        if (Timer.secondsLeft < 1)
            Freeze(hider, block);
    }

    private static void Thaw(LocalPlayer hider, ItemBlock block)
    {
        hider.SetAppearanceMovingBlock(block);
        hider.RefreshPlayerModel();
    }

    private bool StandsStill(LocalPlayer hider, Map map, bool isFrozen)
    {
        var cell = hider.FeetCell;
        // A block at the spawn point would trap all players who appear there.
        if (!IsAtRest(hider) || cell == Vector3i.Floor(map.spawnPosition))
            return false;
        // A piston can reach into the cell of a frozen hider.
        return isFrozen
            ? Vector3.Distance(hider.position, _frozenPosition) < Tolerance && !MustMakeRoom(hider, cell)
                && map.GetRealBlock(cell).isEmpty
            : map.CanCover(cell);
    }

    /// <summary>
    /// Whether another player has turned into a block in the same cell
    /// at the same moment. The one with the higher id has to move.
    /// </summary>
    private static bool MustMakeRoom(LocalPlayer hider, Vector3i cell) => PlayersManager.GetRemotePlayers(
        other => other.FilledCell == cell && string.CompareOrdinal(other.identify, hider.identify) < 0).Count > 0;

    private void Freeze(LocalPlayer hider, ItemBlock block)
    {
        hider.SetAppearanceStaticBlock(block);
        // This call also moves the player to the centre of the cell.
        hider.RefreshPlayerModel();
        _frozenPosition = hider.position;
    }
}
