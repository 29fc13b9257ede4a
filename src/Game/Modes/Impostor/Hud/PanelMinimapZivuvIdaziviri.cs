/*
 * Draws the ship's map and projects world positions on it. InitVEComponent builds the picture, one
 * indicator per colour and the arrow; after that, positions change only when UpdateNav runs, which
 * sends the local player and, for impostors, living remote players through Place.
 */
namespace Quorvanel;

/// <summary>The map of the ship with the player's position. Only impostors also see the other players.</summary>
public sealed class PanelMinimapZivuvIdaziviri : PanelPopup
{
    private const int BodyWidth = 640, Margin = 24;

    /// <summary>The area of the ship that the map shows, in blocks.</summary>
    private static readonly Rect _shown = new(15, 16, 138 - 15, 114 - 16);

    private readonly Sprite[] _players_indicators = new Sprite[ZivuvIdaziviriServerData.Colors];
    private Image _container = null!;
    private Sprite _arrow = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        var image = Resources.Texture("ZivuvIdaziviriAssets/spaceship_map")!;
        var width = BodyWidth - 2 * Margin;
        var height = width * image.Height / image.Width;
        ResizeBodyDimension(BodyWidth, height + Margin, "share_type_1");
        _container = _body.CreateTexture(_depth++, _body.ShrinkTop(Margin, Margin, 66 + height, 66), image);
        for (var i = 0; i < _players_indicators.Length; i++)
        {
            _players_indicators[i] = _container.CreateSimpleSprite(_depth++, "PositionIndicator", 16, 18);
            _players_indicators[i].Color = VEColors.presets[i];
        }
        _arrow = _container.CreateSimpleSprite(_depth++, "IconNav", 25, 28);
        CreateBackButton(FullStrip, Close).Shortcuts = [Key.Escape, Key.M];
    }

    /// <summary>Updates the positions on the map.</summary>
    public void UpdateNav(bool is_impostor)
    {
        Place(_arrow, PlayersManager.localPlayer);
        // Hides them all first, so that a player who has died or left does not keep an old mark.
        foreach (var indicator in _players_indicators)
            indicator.SetActive(false);
        if (!is_impostor)
            return;
        foreach (var player in PlayersManager.remotePlayers.Values)
        {
            // Colours count from 1 and the array from 0; the range test keeps teamId - 1 inside
            // it.
            if (!player.IsAlive || player.teamId is < 1 or > ZivuvIdaziviriServerData.Colors)
                continue;
            var indicator = _players_indicators[player.teamId - 1];
            indicator.SetActive(true);
            Place(indicator, player);
        }
    }

    private void Place(Sprite sprite, PlayerBase player)
    {
        // World X and Z become shares of the shown area, measured from its centre: X = 76.5 gives
        // 61.5 / 123 - 0.5 = 0, the middle. Clamping holds players outside the area at the map's
        // edge.
        var x = Math.Clamp((player.position.X - _shown.X) / _shown.Width, 0, 1) - 0.5f;
        var y = Math.Clamp((player.position.Z - _shown.Y) / _shown.Height, 0, 1) - 0.5f;
        sprite.Transform.LocalPosition = new Vector3(x * _container.Width, y * _container.Height, 0);
        sprite.Transform.LocalEuler = new Vector3(0, 0, -player.headDirection.Y);
    }
}
