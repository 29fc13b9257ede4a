namespace Quorvanel;

/// <summary>Turns a hider into a block of the map when he has stood still long enough, and back as soon as he moves.</summary>
public sealed class Stillness
{
    /// <summary>In blocks, and in blocks a second: what is less counts as no movement.</summary>
    private const float Tolerance = 0.001f;

    private Vector3 _frozenPosition;

    /// <summary>Counts down to the freezing; null while he does not stand still in a cell that he can fill.</summary>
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
        // A block on the spawn would lock in everybody who appears there.
        if (!IsAtRest(hider) || cell == Vector3i.Floor(map.spawnPosition))
            return false;
        return isFrozen
            ? Vector3.Distance(hider.position, _frozenPosition) < Tolerance && !MustMakeRoom(hider, cell)
            : map.GetBlock(cell).isEmpty;
    }

    /// <summary>Of two who froze in one cell at the same moment, the one with the higher id has to find another.</summary>
    private static bool MustMakeRoom(LocalPlayer hider, Vector3i cell) => PlayersManager.GetRemotePlayers(
        other => other.FilledCell == cell && string.CompareOrdinal(other.identify, hider.identify) < 0).Count > 0;

    private void Freeze(LocalPlayer hider, ItemBlock block)
    {
        hider.SetAppearanceStaticBlock(block);
        // That moves him into the middle of his cell.
        hider.RefreshPlayerModel();
        _frozenPosition = hider.position;
    }
}
