namespace Quorvanel;

/// <summary>Tells in the corner of a control which key presses it.</summary>
internal static class KeyHint
{
    public static void CreateKeyHint(this Widget control, int depth, string key)
    {
        var corner = control.ShrinkTopLeft(7, 52, 26, 4);
        control.CreateLabel(Font_Style.Bold, depth, 18, corner, Font_Alignment.Left).WithOutline().Text = key;
    }
}
