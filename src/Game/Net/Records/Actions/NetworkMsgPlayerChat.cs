using MessagePack;

namespace Quorvanel;

/// <summary>Sent when a player has written a chat message.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerChat : NetworkMsgPlayerAction
{
    /// <summary>The values of <see cref="color_type"/>.</summary>
    public const byte SingleColor = 0, Rainbow = 1, Gradient = 2;

    [Key(1)] public byte color_type;

    /// <summary>The colour of the text in six hexadecimal digits; for a gradient two colours, separated by a comma.</summary>
    [Key(2)] public string? colors;

    [Key(3)] public string? message;

    /// <summary>Creates a message with the colours from the player's settings.</summary>
    public static NetworkMsgPlayerChat InChosenColors(string message) => new()
    {
        color_type = VEPlayerData.Settings.ColorType,
        colors = VEPlayerData.Settings.ColorType switch
        {
            SingleColor => VEPlayerData.Settings.ColorSingle,
            Gradient => $"{VEPlayerData.Settings.ColorStart},{VEPlayerData.Settings.ColorEnd}",
            _ => null,
        },
        message = message,
    };

    public override bool IsValid() => PeerLimits.AreNames(colors, message);

    /// <summary>
    /// Returns the message as one line with colour codes and masked offensive words. Returns null if it is empty, or its style is
    /// unknown.
    /// </summary>
    public string? ToColoredText()
    {
        if (VEWordFilter.FilterWord(message?.ReplaceLineEndings(" ")) is not { Length: > 0 } text)
            return null;
        return color_type switch
        {
            // A rating of a build has the colour of its stars.
            <= Gradient when VEColors.IsColored(text) => text,
            SingleColor when string.IsNullOrEmpty(colors) => VEColors.SingleColorText(text, VEColors.yellow),
            SingleColor => VEColors.SingleColorText(text, VEColors.HexToColor(colors)),
            Rainbow => VEColors.RainbowText(text),
            Gradient when colors?.Split(',') is [var start, var end, ..] => VEColors.GradualColorText(text, start, end),
            Gradient => VEColors.GradualColorText(text, VEColors.yellow, VEColors.darkYellow),
            _ => null,
        };
    }
}
