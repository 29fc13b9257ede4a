namespace Quorvanel;

/// <summary>The base of everything that a row of an <see cref="InfiniteList"/> can show.</summary>
public abstract class InfiniteListCellData;
