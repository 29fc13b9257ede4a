using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>A finger on the screen, or a mouse button that is held. A quick tap may begin and end in one frame.</summary>
/// <param name="Id">Fingers count from 0; the mouse buttons are -1, -2 and so on.</param>
/// <param name="Position">On the virtual screen.</param>
/// <param name="Movement">Since the last frame, in units of the virtual screen.</param>
/// <param name="HasBegun">In this frame.</param>
/// <param name="HasEnded">In this frame; it is gone in the next.</param>
public readonly record struct Touch(int Id, Vector2 Position, Vector2 Movement, bool HasBegun, bool HasEnded);
