namespace VoxelEngine;

public sealed partial class MeshBuilder;
