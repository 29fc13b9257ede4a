namespace Quorvanel;

/// <summary>The list of waiting rooms, and of games that have nothing more to tell about a player.</summary>
public sealed class PanelPlayersWaitingRoom : PanelPlayers<PanelPlayersCellWaitingRoom>;

public sealed class PanelPlayersCellWaitingRoom : PanelPlayersCell;
