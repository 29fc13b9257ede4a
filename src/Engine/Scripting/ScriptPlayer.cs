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
                _lines.Add(line);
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
            catch (Exception problem) when (problem is ScriptException or ArgumentException or FormatException or IndexOutOfRangeException or IOException)
            {
                HasFailed = true;
                answer = null;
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
            var words = Words(line);
            if (words.Length == 0 || words[0].StartsWith('#'))
                continue;
            _command = Obey(words);
            return true;
        }
    }

    private static IEnumerator<string?> Obey(string[] words) => words[0] switch
    {
        "wait" => WaitUntil(() => Script.IsShown(words[1]), Number(words, 2, 30), $"{words[1]} is not shown"),
        "gone" => WaitUntil(() => Script.IsGone(words[1]), Number(words, 2, 30), $"{words[1]} is still shown"),
        "tap" => Tap(words[1], (int)Number(words, 2, 1)),
        "touch" => Drag(Point(words, 1), Point(words, 1), Number(words, 3, 0.05)),
        "drag" => Drag(Point(words, 1), Point(words, 3), Number(words, 5, 0.3)),
        "key" => Press(KeyNamed(words[1]), Number(words, 2, 0.05)),
        "down" => Once(() => Input.KeyDown(KeyNamed(words[1]))),
        "up" => Once(() => Input.KeyUp(KeyNamed(words[1]))),
        "wheel" => Once(() => Input.WheelTurned(new Vector2(0, (float)Number(words, 1, 1)))),
        "look" => Once(() => Input.PointerMoved(
            Input.Pointer, new Vector2((float)Number(words, 1), (float)Number(words, 2)) * Script.PixelsPerDegree)),
        "type" => Once(() => Input.Typed(words[1])),
        "run" => Run(Number(words, 1)),
        "scene" => Once(() => Scene.Load(words[1])),
        "shot" => Shoot(words[1]),
        "print" => Print(words[1..]),
        "expect" => Expect(words[1..]),
        "quit" => Quit(),
        _ => throw new ScriptException($"there is no command '{words[0]}'"),
    };

    private static IEnumerator<string?> Once(Action action)
    {
        action();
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

    private static IEnumerator<string?> WaitUntil(Func<bool> holds, double seconds, string otherwise)
    {
        // On a clock of its own, the game runs far ahead of what is being loaded on other threads.
        var watch = Stopwatch.StartNew();
        for (var end = Time.Real + seconds; !holds();)
        {
            if (Time.Real >= end && watch.Elapsed.TotalSeconds >= seconds)
                throw new ScriptException(otherwise);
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
        for (var wait = WaitUntil(() => (place = Script.Find(text, number)) != null, 5, $"'{text}' is not there to be touched");
             wait.MoveNext();)
            yield return null;
        for (var touch = Drag(place!.Value, place.Value, 0.05); touch.MoveNext();)
            yield return null;
    }

    private static IEnumerator<string?> Drag(Vector2 from, Vector2 to, double seconds)
    {
        Input.PointerMoved(from, Vector2.Zero);
        yield return null;
        Input.KeyDown(Key.Mouse1);
        yield return null;
        for (var start = Time.Real; Time.Real - start < seconds;)
        {
            Input.PointerMoved(Vector2.Lerp(from, to, (float)((Time.Real - start) / seconds)), Vector2.Zero);
            yield return null;
        }
        Input.PointerMoved(to, Vector2.Zero);
        Input.KeyUp(Key.Mouse1);
        yield return null;
    }

    private static IEnumerator<string?> Shoot(string file)
    {
        Texture? picture = null;
        Loop.TakePicture(taken => picture = taken);
        while (picture == null)
            yield return null;
        File.WriteAllBytes(file, Images.EncodePng(picture));
        yield return $"{file} {picture.Width}x{picture.Height}";
    }

    private static IEnumerator<string?> Print(string[] what)
    {
        yield return Answer(what);
    }

    private static IEnumerator<string?> Expect(string[] words)
    {
        var at = Array.FindIndex(words, word => word is "=" or "!=" or "<" or ">" or "~" or "!~");
        if (at < 1)
            throw new ScriptException("expect needs one of = != < > ~ !~");
        var (what, sign, value) = (words[..at], words[at], words[at + 1]);
        for (var end = Time.Real + Number(words, at + 2, 0); !Holds(Answer(what), sign, value);)
        {
            if (Time.Real >= end)
                throw new ScriptException($"{string.Join(' ', what)} is {Answer(what)}");
            yield return null;
        }
    }

    private static bool Holds(string answer, string sign, string value) => sign switch
    {
        "~" => answer.Contains(value, StringComparison.Ordinal),
        "!~" => !answer.Contains(value, StringComparison.Ordinal),
        "=" => answer == value,
        "!=" => answer != value,
        "<" => double.Parse(answer, CultureInfo.InvariantCulture) < double.Parse(value, CultureInfo.InvariantCulture),
        _ => double.Parse(answer, CultureInfo.InvariantCulture) > double.Parse(value, CultureInfo.InvariantCulture),
    };

    private static string Answer(string[] what) => Script.Answers.TryGetValue(what[0], out var answer)
        ? answer(what[1..])
        : throw new ScriptException($"there is nothing to print named '{what[0]}'");

    private static Key KeyNamed(string name) =>
        Keys.Parse(name) is var key and not Key.None ? key : throw new ScriptException($"there is no key '{name}'");

    private static double Number(string[] words, int at, double? otherwise = null) =>
        at < words.Length || otherwise == null ? double.Parse(words[at], CultureInfo.InvariantCulture) : otherwise.Value;

    private static Vector2 Point(string[] words, int at) => new((float)Number(words, at), (float)Number(words, at + 1));

    /// <summary>Splits a line at its spaces; a text in double quotes is one word, with \" and \n in it.</summary>
    private static string[] Words(string line)
    {
        var words = new List<string>();
        for (var at = 0; at < line.Length;)
        {
            if (line[at] == ' ')
            {
                at++;
                continue;
            }
            var isQuoted = line[at] == '"';
            var end = isQuoted ? at + 1 : line.IndexOf(' ', at);
            while (isQuoted && end < line.Length && line[end] != '"')
                end += line[end] == '\\' ? 2 : 1;
            if (end < 0 || end > line.Length)
                end = line.Length;
            words.Add(isQuoted
                ? line[(at + 1)..end].Replace("\\\"", "\"").Replace("\\n", "\n")
                : line[at..end]);
            at = end + 1;
        }
        return [.. words];
    }

    private sealed class ScriptException(string message) : Exception(message);
}
