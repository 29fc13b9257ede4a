/*
 * Runs short scripts through the real script player and main loop, and compares the lines that
 * they print. Play does the work for each test: it resets the static state, registers a few
 * queries, redirects the console and runs a Loop until the script ends or fails. A script sees
 * time only through a JumpingClock, so even long waits pass at once. Tests that need to look at
 * the input during the run pass an onUpdate, which a component calls in each update.
 */
namespace Quorvanel.Engine.Tests;

public class ScriptTests
{
    /// <summary>
    /// Numbers are compared by value, so 3 equals 3.0. A value that a query can never have is an
    /// error even with !=, where the condition would hold, so a misspelt word can't pass unnoticed.
    /// The command after a false condition isn't looked up, so "fly" does no harm there.
    /// </summary>
    [Theory]
    [InlineData("print errors", "ok ")]
    [InlineData("expect scene != \"the moon\" 1", "ok")]
    [InlineData("expect scene = moon", "failed scene is ")]
    [InlineData("expect scene < 3", "failed '' is no number")]
    [InlineData("expect apples = 3.0", "ok")]
    [InlineData("expect apples = 3.5", "failed apples is 3")]
    [InlineData("expect apples = 3 # so far", "ok")]
    [InlineData("if tree state = Ripe fly", "failed there is no command 'fly'")]
    [InlineData("if tree state = Green fly", "ok")]
    [InlineData("if tree state = Rpie fly", "failed tree state is 'Ripe' and can never be 'Rpie'")]
    [InlineData("if tree tall != Ture fly", "failed tree tall is 'True' and can never be 'Ture'")]
    [InlineData("expect tree state != Rpie", "failed tree state is 'Ripe' and can never be 'Rpie'")]
    [InlineData("wait moon 600", "failed moon is not shown")]
    [InlineData("if bush state = Ripe fly", "failed there is no 'state': bush is none")]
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
    [InlineData("goto 1 2 3", "failed there is no player")]
    [InlineData("include moon.txt", "failed there is no script 'moon.txt'")]
    [InlineData("2: run 1", "failed '2:' needs a script that begins with 'players'")]
    [InlineData("fly", "failed there is no command 'fly'")]
    public void EachLineHasAResult(string line, string result)
    {
        var (results, hasFailed) = Play($"\n# a remark\n{line}\nquit");

        // The blank line and the remark count too, so the tested line is the third.
        Assert.StartsWith(result.Replace("failed", "failed line 3:"), results[0]);
        // A failure ends the script, so only a line that succeeds is followed by the "ok" of quit.
        Assert.Equal(hasFailed ? [] : ["ok"], results[1..]);
        Assert.Equal(result.StartsWith("failed"), hasFailed);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1 / 15.0)]
    [InlineData(0.5)]
    public void AKeyIsHeldForAsManyUpdatesHoweverSlowTheMachineIs(double secondsPerDraw)
    {
        var held = 0;
        Play("key W 1.5\nrun 0.2", secondsPerDraw, onUpdate: () => held += Input.IsDown(Key.W) ? 1 : 0);

        // 1.5 seconds at 60 updates a second are 90, and the 0.2 seconds after them must add none.
        Assert.Equal(90, held);
    }

    [Fact]
    public void AButtonPressedTwiceIsReleasedAtOnce()
    {
        Play("down Mouse1\ndown Mouse1\nup Mouse1\nrun 0.1");

        // Presses aren't counted: one release ends the touch, however often the button went down.
        Assert.Empty(Input.Touches);
    }

    [Fact]
    public void AFailureInAnIncludedScriptNamesBothLines()
    {
        var included = Path.GetTempFileName();
        File.WriteAllText(included, "print apples\n\nexpect apples = 4");

        var (results, _) = Play($"run 0.1\ninclude \"{included}\"\nquit");
        File.Delete(included);

        Assert.Equal(["ok", "ok 3", $"failed line 2, {Path.GetFileName(included)} line 3: apples is 3"], results);
    }

    [Fact]
    public void AFileDialogReturnsTheChosenFileOnce()
    {
        List<string?> chosen = [];
        // Each key is held for less than one update (1/60 s), but must still be seen as pressed
        // once.
        Play("choose moon.png\nkey O 0.01\nkey O 0.01\nrun 0.1", onUpdate: () =>
        {
            if (Input.WasPressed(Key.O))
                Window.Main.ChooseFile("Images", ["png"], chosen.Add);
        });

        // The choice is used up by the first dialog, so the second gets null.
        Assert.Equal([Path.GetFullPath("moon.png"), null], chosen);
    }

    private enum Fruit { Green, Ripe }

    /// <summary>
    /// Returns the printed lines, without empty ones, and whether the script failed. The script
    /// needs no quit at its end.
    /// </summary>
    private static (string[] Results, bool HasFailed) Play(string script, double secondsPerDraw = 0, Action? onUpdate = null)
    {
        CleanSlate.Make();
        new GameObject("watcher").AddComponent<TestComponent>().OnUpdate = onUpdate;
        Script.Queries["apples"] = _ => "3";
        Script.Queries["bush"] = _ => "none";
        // An enum and a bool have a known set of values, which lets a script's misspelt value be
        // told from one that just isn't current.
        Script.Queries["tree"] = words => Script.Describe(words, ("state", Fruit.Ripe), ("tall", true));
        var output = Console.Out;
        var written = new StringWriter();
        Console.SetOut(written);
        try
        {
            var channel = new SoloChannel(new ScriptSource(new StringReader(script)), waitsForLines: true);
            var clock = new JumpingClock();
            // Window.Main must be this window, as the file dialog test calls it from an update.
            Window.Main = new ScriptedWindow(new NullWindow(), new ScriptPlayer(channel, clock));
            new Loop(clock, Window.Main, new GameLoop.SlowDevice(clock, secondsPerDraw)).Run();
            return (written.ToString().Split(Environment.NewLine, StringSplitOptions.RemoveEmptyEntries), channel.HasFailed);
        }
        finally
        {
            // The console is shared by the whole process, so it is put back even if the run
            // throws.
            Console.SetOut(output);
        }
    }
}
