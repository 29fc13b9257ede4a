namespace Quorvanel;

/// <summary>The buttons at the right end of a group's title.</summary>
public enum GroupHeaderButtons { Non, BtnIconCollapse, BtnPriceCollapse, BtnPrice, Collapse }
