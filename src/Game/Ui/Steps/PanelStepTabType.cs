namespace Quorvanel;

/// <summary>The outline of a step's tab: that of the first one, of those between, or of the last one.</summary>
public enum PanelStepTabType { Left, Middle, Right }
