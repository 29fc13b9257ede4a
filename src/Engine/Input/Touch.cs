using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>A finger on the screen, or a held mouse button. A quick tap may begin and end in one frame.</summary>
/// <param name="Id">The finger's number, from 0 on; the mouse buttons are -1, -2 and so on.</param>
/// <param name="Position">The position on the virtual screen.</param>
/// <param name="Movement">The movement since the last frame, in units of the virtual screen.</param>
/// <param name="HasBegun">Whether the touch began in this frame.</param>
/// <param name="HasEnded">Whether the touch ended in this frame; it is gone in the next.</param>
public readonly record struct Touch(int Id, Vector2 Position, Vector2 Movement, bool HasBegun, bool HasEnded);
