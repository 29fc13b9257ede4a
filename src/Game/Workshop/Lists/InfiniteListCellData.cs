namespace Quorvanel;

/// <summary>Anything that a row of an <see cref="InfiniteList"/> can show.</summary>
public abstract class InfiniteListCellData;
