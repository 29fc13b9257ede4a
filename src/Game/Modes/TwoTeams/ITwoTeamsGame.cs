namespace Quorvanel;

/// <summary>A game of a red team against a blue one, as its list of players, its summary and its HUD see it.</summary>
public interface ITwoTeamsGame
{
    TwoTeams Sides { get; }

    TeamLook LookOf(TeamId team);
}

/// <summary>What a game calls one of its teams.</summary>
/// <param name="Name">As it stands in a summary.</param>
/// <param name="Title">As it stands in the box with the kills; it may have colours.</param>
/// <param name="Icon">A sprite.</param>
/// <param name="FillHeader">Fills the team's header in the list of players, with its kills.</param>
public sealed record TeamLook(string Name, string Title, string Icon, Action<PanelPlayersCellHeader, int> FillHeader);
