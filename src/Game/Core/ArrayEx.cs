namespace VoxelEngine;

public static class ArrayEx
{
    /// <summary>Returns the first index that holds this very object, or -1.</summary>
    public static int IndexOf<T>(this T[]? array, T target) where T : class =>
        array == null ? -1 : Array.FindIndex(array, item => ReferenceEquals(item, target));

    /// <summary>Returns a new array in reverse order, or null for an empty one.</summary>
    public static T[]? Inverse<T>(this T[]? array) => array is { Length: > 0 } ? [.. Enumerable.Reverse(array)] : null;
}
