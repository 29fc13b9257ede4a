namespace Quorvanel;

/// <summary>A game between a red and a blue team. The list of players, the summary and the HUD use it.</summary>
public interface ITwoTeamsGame
{
    TwoTeams Sides { get; }

    TeamLook LookOf(TeamId team);
}

/// <summary>The name, title and icon with which a game shows one of its teams.</summary>
/// <param name="Name">The team's name in a summary.</param>
/// <param name="Title">The team's title in the box with the kills. It can contain colour codes.</param>
/// <param name="Icon">The name of the icon's sprite.</param>
/// <param name="FillHeader">Fills the team's header in the list of players. The parameter is the number of kills.</param>
public sealed record TeamLook(string Name, string Title, string Icon, Action<PanelPlayersCellHeader, int> FillHeader);
