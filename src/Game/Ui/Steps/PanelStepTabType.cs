namespace Quorvanel;

/// <summary>The outline of a step's tab: the first, one between, or the last.</summary>
public enum PanelStepTabType { Left, Middle, Right }
