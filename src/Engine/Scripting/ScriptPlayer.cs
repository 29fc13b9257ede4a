using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>
/// Plays the game line by line, as a person would with keyboard and mouse, and answers each line on standard output
/// with "ok" or "failed". Its seconds are counted in updates, so that a line does the same on a machine that is too slow.
/// </summary>
internal sealed class ScriptPlayer
{
    private const double MomentSeconds = 0.05;
    private const double ScreenSeconds = 30;

    private readonly BlockingCollection<string> _lines = [];
    private readonly bool _waitsForLines;
    private IEnumerator<string?>? _command;

    /// <param name="script">Where the lines come from.</param>
    /// <param name="waitsForLines">Whether the game stands still until the next line is there.</param>
    public ScriptPlayer(TextReader script, bool waitsForLines)
    {
        _waitsForLines = waitsForLines;
        var reader = new Thread(() =>
        {
            // Some shells put the mark of their encoding before the first line.
            while (script.ReadLine() is { } line)
                _lines.Add(line.TrimStart('\uFEFF'));
            _lines.CompleteAdding();
        });
        reader.IsBackground = true;
        reader.Start();
    }

    public bool HasFailed { get; private set; }

    /// <summary>Goes on with the current line, or begins the next.</summary>
    public void Step()
    {
        // A slow machine draws after several updates only, but a script must see what the last one did to the screen.
        WidgetPanel.RefreshAll();
        while (!Loop.IsQuitting)
        {
            string? answer;
            try
            {
                if (_command == null && !Begin())
                    return;
                // A command yields null while it wants to be called again in the next frame.
                answer = _command!.MoveNext() ? _command.Current : "";
            }
            catch (Exception problem)
            {
                Fail(problem is IndexOutOfRangeException ? "words are missing" : problem.Message);
                continue;
            }
            if (answer == null)
                return;
            _command = null;
            Console.WriteLine(answer == "" ? "ok" : $"ok {answer}");
        }
    }

    /// <summary>The game was ended from outside: a line that is not done has failed.</summary>
    public void Interrupt()
    {
        if (_command != null)
            Fail("the game was told to end");
    }

    private void Fail(string reason)
    {
        HasFailed = true;
        _command = null;
        Console.WriteLine($"failed {reason}");
    }

    private bool Begin()
    {
        while (NextLine() is { } line)
        {
            var words = new ScriptLine(line);
            if (words.IsRemark)
                continue;
            _command = Obey(words).GetEnumerator();
            words.End();
            return true;
        }
        if (_lines.IsCompleted)
            Loop.Quit();
        return false;
    }

    private string? NextLine()
    {
        // The wait is cut into short ones, since the game may be told to end meanwhile.
        string? line;
        while (!_lines.TryTake(out line, millisecondsTimeout: _waitsForLines ? 100 : 0))
        {
            if (!_waitsForLines || _lines.IsCompleted || Loop.IsQuitting)
                return null;
        }
        return line;
    }

    private static IEnumerable<string?> Obey(ScriptLine line) => line.Word() switch
    {
        "wait" => WaitUntilShown(line.Word(), line.Number(ScreenSeconds)),
        "gone" => WaitUntilGone(line.Word(), line.Number(ScreenSeconds)),
        "tap" => Tap(line.Word(), line.Place()),
        "touch" => Touch(line.Point(), line.Number(MomentSeconds)),
        "drag" => Drag(line.Point(), line.Point(), line.Number(0.3)),
        "key" => Press(line.Key(), line.Number(MomentSeconds)),
        "down" => Once(line.Key(), key => Input.KeyDown(key)),
        "up" => Once(line.Key(), Input.KeyUp),
        "wheel" => Once(line.Number(1), steps => Input.WheelTurned(new Vector2(0, (float)steps))),
        "look" => Once(line.Point(), degrees => Input.PointerMoved(Input.Pointer, degrees * Script.PixelsPerDegree)),
        "type" => Once(line.Word(), Input.Typed),
        "run" => Run(line.Number()),
        "scene" => Once(line.Word(), Scene.Load),
        "shot" => Shoot(line.Word()),
        "print" => Print(line.Word(), line.Rest()),
        "expect" => Expect(line.UpTo("=", "!=", "<", ">", "~", "!~"), line.Word(), line.Number(0)),
        "quit" => Quit(),
        var unknown => throw new FormatException($"there is no command '{unknown}'; --help lists them"),
    };

    private static IEnumerable<string?> Once<T>(T word, Action<T> action)
    {
        action(word);
        // What happened is seen by the game in this very frame; the next line is for the next one.
        yield return null;
    }

    private static IEnumerable<string?> Quit()
    {
        Loop.Quit();
        yield return "";
    }

    private static IEnumerable<string?> Run(double seconds) => Enumerable.Repeat<string?>(null, UpdatesIn(seconds));

    /// <summary>Even the shortest time lasts for an update.</summary>
    private static int UpdatesIn(double seconds) =>
        seconds > 0 ? Math.Max(1, (int)Math.Round(seconds * Time.FramesPerSecond)) : 0;

    private static IEnumerable<string?> WaitUntilShown(string screen, double seconds) =>
        WaitUntil(() => Script.IsShown(screen), seconds, () => $"{screen} is not shown, but {ScreenReader.ListScreens()}");

    private static IEnumerable<string?> WaitUntilGone(string screen, double seconds) =>
        WaitUntil(() => Script.IsGone(screen), seconds, () => $"{screen} is still shown");

    private static IEnumerable<string?> WaitUntil(Func<bool> holds, double seconds, Func<string> otherwise)
    {
        // On a clock of its own, the game runs far ahead of what is being loaded on other threads.
        var watch = Stopwatch.StartNew();
        for (var end = Time.Frame + UpdatesIn(seconds); !holds();)
        {
            if (Time.Frame >= end && watch.Elapsed.TotalSeconds >= seconds)
                throw new TimeoutException(otherwise());
            yield return null;
        }
    }

    private static IEnumerable<string?> Press(Key key, double seconds)
    {
        Input.KeyDown(key);
        for (var left = Math.Max(1, UpdatesIn(seconds)); left > 0; left--)
            yield return null;
        Input.KeyUp(key);
        yield return null;
    }

    private static IEnumerable<string?> Tap(string text, int number)
    {
        // What covers it may be about to go.
        Vector2? place = null;
        foreach (var step in WaitUntil(IsFound, seconds: 5, () => $"'{text}' is not there to be touched"))
            yield return step;
        foreach (var step in Touch(place!.Value, MomentSeconds))
            yield return step;

        bool IsFound() => (place = ScreenReader.Find(text, number)) != null;
    }

    private static IEnumerable<string?> Touch(Vector2 place, double seconds) => Drag(place, place, seconds);

    private static IEnumerable<string?> Drag(Vector2 from, Vector2 to, double seconds)
    {
        // While the mouse turns the view, only fingers touch the screen.
        const int Finger = 0;
        var isFinger = Window.Main.CapturesPointer;
        Move(from);
        yield return null;
        if (isFinger)
            Input.TouchBegan(Finger, from);
        else
            Input.KeyDown(Key.Mouse1);
        yield return null;
        var updates = UpdatesIn(seconds);
        for (var done = 0; done < updates; done++)
        {
            Move(Vector2.Lerp(from, to, (float)done / updates));
            yield return null;
        }
        Move(to);
        if (isFinger)
            Input.TouchEnded(Finger, to);
        else
            Input.KeyUp(Key.Mouse1);
        yield return null;

        void Move(Vector2 place)
        {
            if (isFinger)
                Input.TouchMoved(Finger, place);
            else
                Input.PointerMoved(place, Vector2.Zero);
        }
    }

    private static IEnumerable<string?> Shoot(string file)
    {
        Texture? picture = null;
        Loop.TakePicture(taken => picture = taken);
        while (picture == null)
            yield return null;
        File.WriteAllBytes(file, Images.EncodePng(picture));
        var remark = Rendering.Device is NullDevice ? ", empty: nothing is drawn without a window" : "";
        yield return $"{file} {picture.Width}x{picture.Height}{remark}";
    }

    private static IEnumerable<string?> Print(string what, string[] words)
    {
        yield return Answer(what, words);
    }

    private static IEnumerable<string?> Expect((string[] Words, string Sign) asked, string value, double seconds)
    {
        if (asked.Words is not [var what, .. var words])
            throw new FormatException("words are missing");
        for (var end = Time.Frame + UpdatesIn(seconds); !Holds(Answer(what, words), asked.Sign, value);)
        {
            if (Time.Frame >= end)
                throw new TimeoutException($"{string.Join(' ', asked.Words)} is {Answer(what, words)}");
            yield return null;
        }
    }

    private static bool Holds(string answer, string sign, string value) => sign switch
    {
        "~" => answer.Contains(value, StringComparison.Ordinal),
        "!~" => !answer.Contains(value, StringComparison.Ordinal),
        "=" => IsSame(answer, value),
        "!=" => !IsSame(answer, value),
        "<" => ScriptLine.ToNumber(answer) < ScriptLine.ToNumber(value),
        _ => ScriptLine.ToNumber(answer) > ScriptLine.ToNumber(value),
    };

    /// <summary>Of numbers the value counts, not how it is written.</summary>
    private static bool IsSame(string answer, string value) =>
        answer == value || NumberIn(answer) is { } number && number == NumberIn(value);

    private static double? NumberIn(string text) =>
        double.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;

    private static string Answer(string what, string[] words) => Script.Answers.TryGetValue(what, out var answer)
        ? answer(words)
        : throw new FormatException($"there is nothing to print named '{what}', but {string.Join(", ", Script.Answers.Keys)}");
}
