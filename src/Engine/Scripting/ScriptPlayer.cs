using System.Globalization;
using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>
/// Plays the game command by command, as a person would with keyboard and mouse. Durations are counted in updates, so that a
/// script does the same on a slow machine.
/// </summary>
internal sealed class ScriptPlayer(ScriptChannel channel, Clock clock)
{
    private const double MomentSeconds = 0.05;
    private const double ScreenSeconds = 30;

    private static readonly string[] _signs = ["=", "!=", "<", ">", "~", "!~"];

    private IEnumerator<string?>? _command;

    /// <summary>The random input that goes on while the script continues.</summary>
    private IEnumerator<bool>? _fidgeting;

    /// <summary>The number of updates for which the game is going to hang.</summary>
    private int _lostUpdates;

    /// <summary>The files that the next file dialogs return.</summary>
    public Queue<string> ChosenFiles { get; } = [];

    /// <summary>Continues the current command, or begins the next.</summary>
    public void Step()
    {
        // A slow machine draws only after several updates, but a script must see the effect of the last one on the screen.
        WidgetPanel.RefreshAll();
        channel.BeginUpdate();
        while (!Loop.IsQuitting && Continue() is { } result)
        {
            _command = null;
            channel.Respond(result);
        }
        _fidgeting?.MoveNext();
        channel.EndUpdate();
        for (; _lostUpdates > 0; _lostUpdates--)
            LoseUpdate();
    }

    /// <summary>Reports the unfinished command as failed, because the game was ended from outside.</summary>
    public void Interrupt()
    {
        if (_command != null)
            channel.Respond(new ScriptResult(IsOk: false, "the game was asked to end"));
    }

    /// <summary>Blocks the game for the time of an update, while its other threads and the other games go on.</summary>
    private void LoseUpdate()
    {
        clock.WaitUntil(clock.Now + Time.RealDelta);
        Script.KeepConnections?.Invoke(clock.Now);
        channel.BeginUpdate();
        channel.EndUpdate();
    }

    /// <summary>Returns the result of a finished command; null if the script has to wait for the next update.</summary>
    private ScriptResult? Continue()
    {
        try
        {
            _command ??= channel.Next() is { } text ? Begin(new ScriptLine(text)) : null;
            if (_command == null)
                return null;
            // A command yields null to be continued in the next frame.
            var output = _command.MoveNext() ? _command.Current : "";
            return output == null ? null : new ScriptResult(IsOk: true, output);
        }
        catch (Exception problem)
        {
            return new ScriptResult(IsOk: false, problem is IndexOutOfRangeException ? "words are missing" : problem.Message);
        }
    }

    private IEnumerator<string?> Begin(ScriptLine line)
    {
        var command = Execute(line);
        line.End();
        return command.GetEnumerator();
    }

    private IEnumerable<string?> Execute(ScriptLine line) => line.Word() switch
    {
        "wait" => WaitUntilShown(line.Word(), line.Number(ScreenSeconds)),
        "gone" => WaitUntilGone(line.Word(), line.Number(ScreenSeconds)),
        "tap" => Tap(line.Word(), line.Place()),
        "scroll" => ScrollTo(line.Word()),
        "touch" => Touch(line.Point(), line.Number(MomentSeconds)),
        "drag" => Drag(line.Point(), line.Point(), line.Number(0.3)),
        "key" => Press(line.Key(), line.Number(MomentSeconds)),
        "down" => Once(line.Key(), key => Input.KeyDown(key)),
        "up" => Once(line.Key(), Input.KeyUp),
        "wheel" => Once(line.Number(1), steps => Input.WheelTurned(new Vector2(0, (float)steps))),
        "look" => Once(line.Point(), degrees => Input.PointerMoved(Input.Pointer, degrees * Script.PixelsPerDegree)),
        "type" => Once(line.Word(), Input.Typed),
        "run" => Run(line.Number()),
        "fidget" => Once(Fidget(line.Number(), [.. line.Rest().Select(Keys.Parse)]), fidgeting => _fidgeting = fidgeting),
        "hang" => Hang(line.Number()),
        "scene" => Once(line.Word(), Scene.Load),
        "shot" => Shoot(line.Word()),
        "print" => Print(line.Word(), line.Rest()),
        "expect" => Expect(line.UpTo(_signs), line.Word(), line.Number(0)),
        "if" => If(line.UpTo(_signs), line.Word(), line),
        "goto" => Once(PlaceIn(line.Rest()), Script.GoTo),
        "clock" => Once(line.Number(), Script.SetClock),
        "choose" => Once(Path.GetFullPath(line.Word()), ChosenFiles.Enqueue),
        "include" => throw new FormatException($"there is no script '{line.Word()}', or it includes itself"),
        "players" => throw new FormatException("'players' must be the first command"),
        "quit" => Quit(),
        var unknown => throw new FormatException($"there is no command '{unknown}'; --help lists them"),
    };

    private static IEnumerable<string?> Once<T>(T word, Action<T> action)
    {
        action(word);
        // The game reacts to the input in this frame, so the next command must wait for the next one.
        yield return null;
    }

    /// <summary>Blocks the game after this update. The script does not wait for the end.</summary>
    private IEnumerable<string?> Hang(double seconds)
    {
        _lostUpdates = UpdatesIn(seconds);
        yield return "";
    }

    private static IEnumerable<string?> Quit()
    {
        Loop.Quit();
        yield return "";
    }

    private static IEnumerable<string?> Run(double seconds) => Enumerable.Repeat<string?>(null, UpdatesIn(seconds));

    /// <summary>Converts seconds to a number of updates, which is at least 1 unless the time is 0.</summary>
    private static int UpdatesIn(double seconds) =>
        seconds > 0 ? Math.Max(1, (int)Math.Round(seconds * Time.FramesPerSecond)) : 0;

    private static IEnumerable<string?> WaitUntilShown(string screen, double seconds) =>
        WaitUntil(() => Script.IsShown(screen), seconds, () => $"{screen} is not shown, but {ScreenReader.ListScreens()}");

    private static IEnumerable<string?> WaitUntilGone(string screen, double seconds) =>
        WaitUntil(() => Script.IsGone(screen), seconds, () => $"{screen} is still shown");

    private static IEnumerable<string?> WaitUntil(Func<bool> holds, double seconds, Func<string> otherwise)
    {
        for (var end = Time.Frame + UpdatesIn(seconds); !holds();)
        {
            if (Time.Frame >= end)
                throw new TimeoutException(otherwise());
            yield return null;
        }
    }

    /// <summary>Turns the view at random, and presses one random key after another.</summary>
    private static IEnumerator<bool> Fidget(double seconds, Key[] keys)
    {
        var random = GameRandom.Shared;
        for (var left = UpdatesIn(seconds); left > 0;)
        {
            var key = keys[random.Next(keys.Length)];
            Input.KeyDown(key);
            Input.PointerMoved(Input.Pointer, new Vector2(random.Next(-60, 61), random.Next(-30, 31)) * Script.PixelsPerDegree);
            for (var held = random.Next(1, 20); held > 0 && left > 0; (held, left) = (held - 1, left - 1))
                yield return true;
            Input.KeyUp(key);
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
        // A popup that covers the widget may be about to close.
        Vector2? place = null;
        foreach (var step in WaitUntil(IsFound, seconds: 5, () => $"'{text}' is not there to be touched"))
            yield return step;
        foreach (var step in Touch(place!.Value, MomentSeconds))
            yield return step;

        bool IsFound() => (place = ScreenReader.Find(text, number)) != null;
    }

    /// <summary>
    /// Turns the mouse wheel over the middle of the screen, down and then up again, until a widget can be touched.
    /// </summary>
    private static IEnumerable<string?> ScrollTo(string text)
    {
        const float StepsPerUpdate = 0.3f;
        const double RunOutSeconds = 0.3;
        var oneWay = UpdatesIn(15);
        Input.PointerMoved(Vector2.Zero, Vector2.Zero);
        for (var done = 0; ScreenReader.Find(text, 1) == null; done++)
        {
            if (done == 2 * oneWay)
                throw new TimeoutException($"'{text}' is not in the list");
            Input.WheelTurned(new Vector2(0, done < oneWay ? -StepsPerUpdate : StepsPerUpdate));
            yield return null;
        }
        foreach (var step in Run(RunOutSeconds))
            yield return step;
    }

    private static IEnumerable<string?> Touch(Vector2 place, double seconds) => Drag(place, place, seconds);

    private static IEnumerable<string?> Drag(Vector2 from, Vector2 to, double seconds)
    {
        // While the mouse is captured to turn the view, only fingers can touch the screen.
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
        Texture? image = null;
        Loop.TakeScreenshot(taken => image = taken);
        while (image == null)
            yield return null;
        File.WriteAllBytes(file, Images.EncodePng(image));
        var remark = Rendering.Device is NullDevice ? ", empty: nothing is drawn without a window" : "";
        yield return $"{file} {image.Width}x{image.Height}{remark}";
    }

    private static IEnumerable<string?> Print(string what, string[] words)
    {
        yield return Query(what, words);
    }

    private static IEnumerable<string?> Expect((string[] Words, string Sign) asked, string value, double seconds)
    {
        if (asked.Words is not [var what, .. var words])
            throw new FormatException("words are missing");
        return WaitUntil(() => HoldsNow(what, words, asked.Sign, value), seconds,
            () => $"{string.Join(' ', asked.Words)} is {Query(what, words)}");
    }

    private IEnumerable<string?> If((string[] Words, string Sign) asked, string value, ScriptLine command)
    {
        if (asked.Words is not [var what, .. var words])
            throw new FormatException("words are missing");
        var holds = HoldsNow(what, words, asked.Sign, value);
        // A condition on a misspelt name would never be true, and nobody would notice that its command never runs.
        if (words.Length > 0 && Script.PrintedType == null && Query(what, words) == "none")
            throw new FormatException($"there is no '{string.Join(' ', words)}': {what} is none");
        if (holds)
            return Execute(command);
        command.Rest();
        return [];
    }

    /// <exception cref="FormatException">The value that is compared with is impossible for this query.</exception>
    private static bool HoldsNow(string what, string[] words, string sign, string value)
    {
        Script.PrintedType = null;
        var printed = Query(what, words);
        if (sign is "=" or "!=" && !CanBe(Script.PrintedType, value))
            throw new FormatException($"{what} {string.Join(' ', words)} is '{printed}' and can never be '{value}'");
        return Holds(printed, sign, value);
    }

    private static bool CanBe(Type? type, string value) => type switch
    {
        null => true,
        _ when value == "none" => true,
        { IsEnum: true } => Enum.IsDefined(type, value),
        _ when type == typeof(bool) => value is "True" or "False",
        { IsPrimitive: true } => NumberIn(value) != null,
        _ => true,
    };

    /// <summary>Reads a position: three numbers, or the name of a query that returns three.</summary>
    private static Vector3 PlaceIn(string[] words)
    {
        var isNamed = words is [var first, ..] && Script.Queries.ContainsKey(first);
        var text = isNamed ? Query(words[0], words[1..]) : string.Join(' ', words);
        var numbers = new ScriptLine(text.Trim('(', ')', '<', '>').Replace(",", ""));
        var place = numbers.Position();
        numbers.End();
        return place;
    }

    private static bool Holds(string printed, string sign, string value) => sign switch
    {
        "~" => printed.Contains(value, StringComparison.Ordinal),
        "!~" => !printed.Contains(value, StringComparison.Ordinal),
        "=" => IsSame(printed, value),
        "!=" => !IsSame(printed, value),
        "<" => ScriptLine.ToNumber(printed) < ScriptLine.ToNumber(value),
        _ => ScriptLine.ToNumber(printed) > ScriptLine.ToNumber(value),
    };

    /// <summary>Compares texts, or the values of numbers that are written differently.</summary>
    private static bool IsSame(string printed, string value) =>
        printed == value || NumberIn(printed) is { } number && number == NumberIn(value);

    private static double? NumberIn(string text) =>
        double.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;

    private static string Query(string what, string[] words) => Script.Queries.TryGetValue(what, out var query)
        ? query(words)
        : throw new FormatException($"there is nothing to print named '{what}', but {string.Join(", ", Script.Queries.Keys)}");
}
