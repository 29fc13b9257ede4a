using System.Diagnostics;

namespace Quorvanel.Game.Tests.Core;

public class VEWordFilterTests
{
    [Theory]
    [InlineData("hello world", "hello world")]
    [InlineData("F u.ccK", "****")]
    [InlineData("you kiss me", "you****me")]
    [InlineData("class", "cl****")]
    [InlineData("assassin", "********in")]
    [InlineData("s_e_x", "****")]
    [InlineData("$€x", "$€x")]
    [InlineData("..kiss..", "****")]
    public void OffensiveWordsAreMasked(string text, string expected) => Assert.Equal(expected, VEWordFilter.FilterWord(text));

    [Fact]
    public void LongTextsTakeLittleTime()
    {
        VEWordFilter.FilterWord("warm");
        var watch = Stopwatch.StartNew();
        VEWordFilter.FilterWord(new string(' ', 50_000) + new string('s', 50_000));
        Assert.InRange(watch.ElapsedMilliseconds, 0, 2000);
    }
}
