namespace Quorvanel;

/// <summary>The HUD of the maze runner, with the time that is left at the top, and the gestures at the bottom.</summary>
public sealed class HUDMazeRunner : HUDRunner;
