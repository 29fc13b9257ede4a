namespace Quorvanel;

/// <summary>
/// Reads and bakes what other players send on the thread pool, one thing after the other, and hands each over on the game's
/// own thread in the order in which they came.
/// </summary>
public sealed class CraftedInbox
{
    private readonly Queue<(Task Reading, Action HandOver)> _waiting = [];
    private Task _lastReading = Task.CompletedTask;

    public void Add<T>(Func<T> read, Action<T> take)
    {
        var reading = _lastReading.ContinueWith(_ => read(), TaskScheduler.Default);
        _lastReading = reading;
        _waiting.Enqueue((reading, () => take(reading.Result)));
        VEPersistent.instance.StartTask(HandOverWhenRead(reading));
    }

    /// <summary>Waits for everything that has come, and hands it over now.</summary>
    public void Flush()
    {
        _lastReading.Wait();
        HandOver();
    }

    private IEnumerator<Wait> HandOverWhenRead(Task reading)
    {
        yield return Wait.For(reading);
        HandOver();
    }

    private void HandOver()
    {
        while (_waiting.TryPeek(out var next) && next.Reading.IsCompleted)
            _waiting.Dequeue().HandOver();
    }
}
