namespace VoxelEngine;

/// <summary>A lamp on a stick. In old maps it may also lie on its side.</summary>
public sealed class EndRodBlock(string model, string tile) : JsonBlock(model, tile)
{
    public override BoxSide GetTurn(DataBlock cell) => (BoxSide)Math.Min(cell.upperValue, (int)BoxSide.Bottom);
}
