/*
 * Provides empty picture lists, which add nothing when PictureFiles spreads such lists into its
 * array.
 */
namespace Quorvanel.Content;
internal static class LobbyButtons { public static readonly Sprite[] All = []; }
internal static class Controls { public static readonly Sprite[] All = []; }
internal static class TaskPictures { public static readonly Sprite[] All = []; }
internal static class SmallPictures { public static readonly Sprite[] All = []; }
