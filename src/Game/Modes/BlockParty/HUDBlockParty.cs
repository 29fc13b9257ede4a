/*
 * Shows the time left in a stage as a progress bar, with either text or the called colour above
 * it. SetStageStatus drives everything: during the countdown it shows the strip of coloured
 * squares and hides the label, and in the other phases it does the reverse. The strip is built
 * once in InitVEComponent, then only moved, recoloured and toggled.
 */
namespace Quorvanel;

/// <summary>The HUD of the block party, with the time that is left, and a line of text or the called colour above it.</summary>
public sealed class HUDBlockParty : HUDRunner
{
    private const int SquaresPerSide = 5, TargetSize = 46, SquareSize = 38, SquareGap = 8, Rim = 2;

    private readonly Image[] _countdowns_left = new Image[SquaresPerSide], _countdowns_right = new Image[SquaresPerSide];
    private Widget _root_colors = null!;
    private Image _target_color = null!;
    private Sprite _textPlate = null!;

    /// <summary>The round and status that the label shows now.</summary>
    private (int Round, BlockPartyStageStatus Status)? _shownState;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _textPlate = progress_label!.CreatePlate();
        // The strip has to exist before the squares, because CreateSquare attaches them to
        // _root_colors.
        CreateStrip();
        _target_color = CreateSquare(0, TargetSize);
        for (var i = 0; i < SquaresPerSide; i++)
        {
            // Distance from the strip's centre to the square's: 50 for the first, then 96, 142 and
            // so on. The first square starts at 50 - 19 = 31, which is SquareGap beyond the
            // target's edge at 23.
            var middle = (TargetSize - SquareSize) / 2 + (SquareSize + SquareGap) * (i + 1);
            _countdowns_left[i] = CreateSquare(-middle, SquareSize);
            _countdowns_right[i] = CreateSquare(middle, SquareSize);
        }
    }

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        // A new game can start with the same round and status as the last one shown, so forgetting
        // them forces the text to be set again.
        _shownState = null;
    }

    public override void ResizeDimension(float right_gap)
    {
        base.ResizeDimension(right_gap);
        _root_colors.SetWidgetRect(StripRect(right_gap));
    }

    public void SetStageStatus(BlockPartyStageData stage)
    {
        // The division relies on a positive statusTime; Check rejects received stages with less
        // than one second.
        UpdateProgress(stage.SecondsLeft / stage.statusTime);
        var isCalled = stage.status == BlockPartyStageStatus.Countdown;
        _root_colors.SetActive(isCalled);
        SetPartVisible(HUDProgressPart.ProgressLabel, !isCalled);
        if (isCalled)
            ShowCall(stage);
        else if (_shownState != (stage.round, stage.status))
            ShowText(stage);
    }

    private void ShowText(BlockPartyStageData stage)
    {
        _shownState = (stage.round, stage.status);
        UpdateProgressLabel(stage.status == BlockPartyStageStatus.Preview
            ? VELocalization.Get("bp_round", stage.round + 1)
            : VELocalization.Get("bp_preparing"));
        progress_label!.FitPlate(_textPlate);
    }

    private void ShowCall(BlockPartyStageData stage)
    {
        var face = BlockPartyStage.BlockOf(stage.colorKept).block!.faces[0];
        Show(_target_color, face, isShown: true);
        for (var i = 0; i < SquaresPerSide; i++)
        {
            // A started second still counts: with 2.3 seconds left, squares 0 to 2 stay on each
            // side, and at 0 only the target remains.
            Show(_countdowns_left[i], face, i < stage.SecondsLeft);
            Show(_countdowns_right[i], face, i < stage.SecondsLeft);
        }
    }

    private static void Show(Image square, Face face, bool isShown)
    {
        square.SetActive(isShown);
        square.Texture = BlocksManager.materials[face.materialID].Texture;
        square.Uv = face.uvRect;
    }

    private Rect StripRect(float rightGap) => root_top.ShrinkRect(0, rightGap, root_top.heightF() / 2 - 2, -BORDER_GAP + 2);

    /// <summary>
    /// Creates the strip of squares on a dark plate, each with a white border, because the hall behind it has all colours too.
    /// </summary>
    private void CreateStrip()
    {
        const int Width = TargetSize + 2 * (SquaresPerSide * (SquareSize + SquareGap) + SquareGap);
        _root_colors = root_top.CreateWidget("CalledColor", depth++, StripRect(0));
        _root_colors.CreateSlicedSprite(depth++, "Panel1", _root_colors.ShrinkMiddle(Width, _root_colors.Height));
    }

    private Image CreateSquare(float middle, float size)
    {
        // The square sits one depth above its border, which is larger by Rim on each side. The
        // depth field isn't advanced, so all squares share these two depths.
        var square = _root_colors.CreateTexture(depth + 1, new Rect(middle - size / 2, -size / 2, size, size));
        square.CreateSlicedSprite(depth, "Panel0", square.ShrinkRect(-Rim, -Rim, -Rim, -Rim));
        return square;
    }
}
