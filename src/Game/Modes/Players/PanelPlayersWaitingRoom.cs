namespace Quorvanel;

/// <summary>The list of players in waiting rooms, and in games that show no status.</summary>
public sealed class PanelPlayersWaitingRoom : PanelPlayers<PanelPlayersCellWaitingRoom>;

public sealed class PanelPlayersCellWaitingRoom : PanelPlayersCell;
