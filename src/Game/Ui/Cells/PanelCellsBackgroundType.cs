namespace Quorvanel;

/// <summary>The background of the shared grid: none, a full panel, or one without upper and lower edge.</summary>
public enum PanelCellsBackgroundType { No, Full, NoTopBottom }
