/*
 * Stands in for the local player in tests: a test sets position and abilities through plain
 * members and reads the sent actions from Actions.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

/// <summary>A player without a body, who remembers what he let the others know.</summary>
internal sealed class TestPlayer : LocalPlayer
{
    public readonly List<NetworkMsgPlayerAction> Actions = [];
    public bool HasLegs = true;
    public bool IsBuilder = true;

    public override Vector3 position { get; set; }
    public override Vector2 headDirection { get; set; }
    public override bool IsAlive => true;
    public override bool IsSitDown { get; set; }
    public override bool CanSitDown => HasLegs;
    public override bool canCraft => IsBuilder;

    public override void RefreshPlayerModel() { }

    /// <summary>
    /// Only the one block that contains the position counts, as there is no body: (1.5, 2, -0.5)
    /// lies in block (1, 2, -1).
    /// </summary>
    public override bool IsIntersectedWithBlockPos(Vector3i pos) => Vector3i.Floor(position) == pos;

    public override void AddNetworkMsgAction(NetworkMsgPlayerAction action) => Actions.Add(action);

    public override Texture? CaptureViewportToTexture(int width, int height) => null;
}
