using System.Text.RegularExpressions;

namespace Quorvanel.Content.Tests;

public partial class SpriteTests
{
    /// <summary>The names of screens, which look like names of sprites in the game's code.</summary>
    private static readonly string[] _screens =
    [
        "PanelControls", "PanelHUD", "PanelBedWarsShopItems", "PanelBedWarsShopUpgrades", "PanelRequestFriend",
        "PanelPopupFriends", "PanelPopupXmas2020", "PanelWorkshop", "PanelProfile", "PanelSocial",
    ];

    /// <summary>The names of screens of the game modes, which buttons of the HUD open.</summary>
    private static readonly string[] _hudScreens =
    [
        "PanelPlayersVavoRIdude", "PanelPlayersBedwars", "PanelPlayersSkyrend", "PanelPlayersZivuvIdaziviri",
        "PanelPopupRate", "PanelMiniMap", "PanelMinimapZivuvIdaziviri",
    ];

    /// <summary>The names of folders in which older versions saved data.</summary>
    private static readonly string[] _folders = ["Icons"];

    [Fact]
    public void EverySpriteThatTheGameNamesIsDrawn()
    {
        var types = TypeNames().Matches(GameCode.Text).Select(match => match.Groups[1].Value);
        var drawn = InterfaceSprites.Themes.SelectMany(theme => theme.Sprites).Select(sprite => sprite.Name);
        var named = SpriteNames().Matches(GameCode.Text).Select(match => match.Groups[1].Value);

        Assert.Empty(named.Except(types).Except(_screens).Except(_hudScreens).Except(_folders).Except(drawn));
    }

    [GeneratedRegex("\"((?:Panel|Icon|Flag|Radio\\d|Progress\\d|TabBtn|Scifi|Health\\d)[A-Za-z0-9_]+)\"")]
    private static partial Regex SpriteNames();

    [GeneratedRegex(@"\b(?:class|record|enum|struct) (\w+)")]
    private static partial Regex TypeNames();
}
