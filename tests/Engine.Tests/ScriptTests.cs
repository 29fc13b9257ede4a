namespace Quorvanel.Engine.Tests;

public class ScriptTests
{
    [Theory]
    [InlineData("print errors", "ok ")]
    [InlineData("expect scene != \"the moon\" 1", "ok")]
    [InlineData("expect scene = moon", "failed scene is ")]
    [InlineData("expect scene < 3", "failed '' is no number")]
    [InlineData("expect apples = 3.0", "ok")]
    [InlineData("expect apples = 3.5", "failed apples is 3")]
    [InlineData("expect apples = 3 # so far", "ok")]
    [InlineData("type \"#1\"", "ok")]
    [InlineData("expect memory > 20", "ok")]
    [InlineData("tap Moon 0", "failed '0' is no place")]
    [InlineData("print moon", "failed there is nothing to print named 'moon', but fps, ")]
    [InlineData("key LeftShift", "ok")]
    [InlineData("wait moon 0.1", "failed moon is not shown")]
    [InlineData("type \"one \\\"text\\\"\"", "ok")]
    [InlineData("type two words", "failed 'words' is one word too many")]
    [InlineData("drag 0 0 10", "failed words are missing")]
    [InlineData("run 1e999", "failed '1e999' is no number")]
    [InlineData("key Moon", "failed there is no key 'Moon'")]
    [InlineData("shot .", "failed ")]
    [InlineData("fly", "failed there is no command 'fly'")]
    public void EachLineIsAnswered(string line, string answer)
    {
        var (answers, hasFailed) = Play($"\n# a remark\n{line}\nquit");

        Assert.Equal(2, answers.Length);
        Assert.StartsWith(answer, answers[0]);
        Assert.Equal("ok", answers[1]);
        Assert.Equal(answer.StartsWith("failed"), hasFailed);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1 / 15.0)]
    [InlineData(0.5)]
    public void AKeyIsHeldForAsManyUpdatesHoweverSlowTheMachineIs(double secondsAPicture)
    {
        var held = 0;
        Play("key W 1.5\nrun 0.2", secondsAPicture, onUpdate: () => held += Input.IsDown(Key.W) ? 1 : 0);

        Assert.Equal(90, held);
    }

    [Fact]
    public void AButtonThatWasPressedTwiceIsLetGoAtOnce()
    {
        Play("down Mouse1\ndown Mouse1\nup Mouse1\nrun 0.1");

        Assert.Empty(Input.Touches);
    }

    private static (string[] Answers, bool HasFailed) Play(string script, double secondsAPicture = 0, Action? onUpdate = null)
    {
        CleanSlate.Make();
        new GameObject("watcher").AddComponent<TestComponent>().OnUpdate = onUpdate;
        Script.Answers["apples"] = _ => "3";
        var output = Console.Out;
        var written = new StringWriter();
        Console.SetOut(written);
        try
        {
            var player = new ScriptPlayer(new StringReader(script), waitsForLines: true);
            var clock = new JumpingClock();
            new Loop(clock, new ScriptedWindow(new NullWindow(), player), new GameLoop.SlowDevice(clock, secondsAPicture)).Run();
            return (written.ToString().Split(Environment.NewLine, StringSplitOptions.RemoveEmptyEntries), player.HasFailed);
        }
        finally
        {
            Console.SetOut(output);
        }
    }
}
