namespace Quorvanel;

/// <summary>
/// Calculates how the streaks of rain are turned in the columns around a viewer, so that each faces the viewer.
/// </summary>
public static class WeatherManager
{
    private const int Side = 32;

    private static readonly Vector2[] _rainDirections = new Vector2[Side * Side];

    public static void InitWeatherManager()
    {
        for (var i = 0; i < _rainDirections.Length; i++)
        {
            var across = new Vector2(Side / 2 - i / Side, i % Side - Side / 2);
            _rainDirections[i] = across == Vector2.Zero ? across : Vector2.Normalize(across);
        }
    }

    /// <summary>
    /// Returns the direction for a column of the 32 by 32 around the viewer, who stands in row and column 16.
    /// </summary>
    public static Vector2 GetRainDirection(int row, int column) => _rainDirections[row * Side + column];
}
