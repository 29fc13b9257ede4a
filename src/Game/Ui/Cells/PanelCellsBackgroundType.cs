namespace Quorvanel;

/// <summary>What stands behind the shared grid: nothing, a panel of its own, or one that goes on above and below.</summary>
public enum PanelCellsBackgroundType { No, Full, NoTopBottom }
