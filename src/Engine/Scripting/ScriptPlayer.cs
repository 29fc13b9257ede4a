using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>
/// Plays the game line by line, as a person would with keyboard and mouse, and answers each line on standard output
/// with "ok" or "failed".
/// </summary>
internal sealed class ScriptPlayer
{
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
            while (script.ReadLine() is { } line)
                // Some shells put the mark of their encoding before the first line.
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
                HasFailed = true;
                _command = null;
                Console.WriteLine($"failed {(problem is IndexOutOfRangeException ? "words are missing" : problem.Message)}");
                continue;
            }
            if (answer == null)
                return;
            _command = null;
            Console.WriteLine(answer == "" ? "ok" : $"ok {answer}");
        }
    }

    private bool Begin()
    {
        while (true)
        {
            if (!_lines.TryTake(out var line, _waitsForLines ? Timeout.Infinite : 0))
            {
                if (_lines.IsCompleted)
                    Loop.Quit();
                return false;
            }
            var words = new ScriptLine(line);
            if (words.IsRemark)
                continue;
            _command = Obey(words);
            words.End();
            return true;
        }
    }

    private static IEnumerator<string?> Obey(ScriptLine line) => line.Word() switch
    {
        "wait" => WaitFor(line.Word(), name => Script.IsShown(name), () => $"is not shown, but {ScreenReader.ListScreens()}", line.Number(30)),
        "gone" => WaitFor(line.Word(), name => Script.IsGone(name), () => "is still shown", line.Number(30)),
        "tap" => Tap(line.Word(), line.Place()),
        "touch" => Touch(line.Point(), line.Number(0.05)),
        "drag" => Drag(line.Point(), line.Point(), line.Number(0.3)),
        "key" => Press(line.Key(), line.Number(0.05)),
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

    private static IEnumerator<string?> Once<T>(T word, Action<T> action)
    {
        action(word);
        // What happened is seen by the game in this very frame; the next line is for the next one.
        yield return null;
    }

    private static IEnumerator<string?> Quit()
    {
        Loop.Quit();
        yield return "";
    }

    private static IEnumerator<string?> Run(double seconds)
    {
        for (var end = Time.Real + seconds; Time.Real < end;)
            yield return null;
    }

    private static IEnumerator<string?> WaitFor(string screen, Func<string, bool> holds, Func<string> otherwise, double seconds) =>
        WaitUntil(() => holds(screen), seconds, () => $"{screen} {otherwise()}");

    private static IEnumerator<string?> WaitUntil(Func<bool> holds, double seconds, Func<string> otherwise)
    {
        // On a clock of its own, the game runs far ahead of what is being loaded on other threads.
        var watch = Stopwatch.StartNew();
        for (var end = Time.Real + seconds; !holds();)
        {
            if (Time.Real >= end && watch.Elapsed.TotalSeconds >= seconds)
                throw new TimeoutException(otherwise());
            yield return null;
        }
    }

    private static IEnumerator<string?> Press(Key key, double seconds)
    {
        Input.KeyDown(key);
        yield return null;
        for (var run = Run(seconds); run.MoveNext();)
            yield return null;
        Input.KeyUp(key);
        yield return null;
    }

    private static IEnumerator<string?> Tap(string text, int number)
    {
        // What covers it may be about to go.
        Vector2? place = null;
        for (var wait = WaitUntil(() => (place = Script.Find(text, number)) != null, 5, () => $"'{text}' is not there to be touched");
             wait.MoveNext();)
        {
            yield return null;
        }
        for (var touch = Touch(place!.Value, 0.05); touch.MoveNext();)
            yield return null;
    }

    private static IEnumerator<string?> Touch(Vector2 place, double seconds) => Drag(place, place, seconds);

    private static IEnumerator<string?> Drag(Vector2 from, Vector2 to, double seconds)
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
        for (var start = Time.Real; Time.Real - start < seconds;)
        {
            Move(Vector2.Lerp(from, to, (float)((Time.Real - start) / seconds)));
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

    private static IEnumerator<string?> Shoot(string file)
    {
        Texture? picture = null;
        Loop.TakePicture(taken => picture = taken);
        while (picture == null)
            yield return null;
        File.WriteAllBytes(file, Images.EncodePng(picture));
        yield return $"{file} {picture.Width}x{picture.Height}{(Rendering.Device is NullDevice ? ", empty: nothing is drawn without a window" : "")}";
    }

    private static IEnumerator<string?> Print(string what, string[] words)
    {
        yield return Answer(what, words);
    }

    private static IEnumerator<string?> Expect((string[] Words, string Sign) asked, string value, double seconds)
    {
        if (asked.Words is not [var what, .. var words])
            throw new FormatException("words are missing");
        for (var end = Time.Real + seconds; !Holds(Answer(what, words), asked.Sign, value);)
        {
            if (Time.Real >= end)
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
    private static bool IsSame(string answer, string value) => answer == value
        || double.TryParse(answer, CultureInfo.InvariantCulture, out var a) && double.TryParse(value, CultureInfo.InvariantCulture, out var b) && a == b;

    private static string Answer(string what, string[] words) => Script.Answers.TryGetValue(what, out var answer)
        ? answer(words)
        : throw new FormatException($"there is nothing to print named '{what}', but {string.Join(", ", Script.Answers.Keys)}");
}
