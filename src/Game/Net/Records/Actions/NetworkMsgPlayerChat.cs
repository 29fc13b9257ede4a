using MessagePack;

namespace Quorvanel;

/// <summary>A player said something.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerChat : NetworkMsgPlayerAction
{
    /// <summary>The values of <see cref="color_type"/>.</summary>
    public const byte SingleColor = 0, Rainbow = 1, Gradient = 2;

    [Key(1)] public byte color_type;

    /// <summary>Six hex digits; for a gradient twice, with a comma between.</summary>
    [Key(2)] public string? colors;

    [Key(3)] public string? message;

    /// <summary>A message in the colours of the settings.</summary>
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

    /// <summary>One line for the feed, with offensive words masked; null without a message or in an unknown style.</summary>
    public string? ToColoredText()
    {
        if (VEWordFilter.FilterWord(message?.ReplaceLineEndings(" ")) is not { Length: > 0 } text)
            return null;
        return color_type switch
        {
            SingleColor when string.IsNullOrEmpty(colors) => VEColors.SingleColorText(text, VEColors.yellow),
            SingleColor => VEColors.SingleColorText(text, VEColors.HexToColor(colors)),
            Rainbow => VEColors.RainbowText(text),
            Gradient when colors?.Split(',') is [var start, var end, ..] => VEColors.GradualColorText(text, start, end),
            Gradient => VEColors.GradualColorText(text, VEColors.yellow, VEColors.darkYellow),
            _ => null,
        };
    }
}
