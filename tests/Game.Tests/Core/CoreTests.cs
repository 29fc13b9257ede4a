/*
 * Checks small helpers for printing sizes, judging file names and counting down.
 */
namespace Quorvanel.Game.Tests;

public class CoreTests
{
    /// <summary>
    /// The number is cut, not rounded: long.MaxValue is just below 8 EB and must not be shown as 8.
    /// </summary>
    [Theory]
    [InlineData(1023, "1023 B")]
    [InlineData(1536, "1.5 KB")]
    [InlineData(1 << 20, "1 MB")]
    [InlineData(-2048, "-2 KB")]
    [InlineData(long.MaxValue, "7.999 EB")]
    public void BytesAreReadable(long bytes, string expected) => Assert.Equal(expected, VEString.GetBytesReadable(bytes));

    /// <summary>
    /// A device name is refused with an extension too, but not as the start of a longer word.
    /// </summary>
    [Theory]
    [InlineData("Sven's house (2)", true)]
    [InlineData("console", true)]
    [InlineData("con.png", false)]
    [InlineData("LPT1", false)]
    [InlineData("what?", false)]
    [InlineData("end.", false)]
    [InlineData(" start", false)]
    [InlineData("..", false)]
    public void ANameFromOutsideIsValidOnEverySystem(string name, bool isPlain) => Assert.Equal(isPlain, VEPath.IsPlainName(name));

    [Fact]
    public void ATimerGoesOnFromWhereItWasSet()
    {
        var timer = new VETimer(90);
        // The new total of 120 replaces the 90, and 45 are left, so 75 have elapsed.
        timer.ResetTimer(120, 45);
        timer.UpdateTimer();
        Assert.Equal((45, 0, 45, 75), (timer.secondsLeft, timer.minsLeft, timer.secsLeft, timer.secondsElapsed));
    }
}
