namespace Quorvanel;

/// <summary>
/// Decodes the crafted items of other players on the thread pool, one after another. The results are handed over on the main
/// thread, in the order in which the items arrived.
/// </summary>
public sealed class CraftedInbox
{
    private readonly Queue<(Task Reading, Action HandOver)> _waiting = [];
    private Task _lastReading = Task.CompletedTask;

    public int Count => _waiting.Count;

    public void Add<T>(Func<T> read, Action<T> take)
    {
        var reading = _lastReading.ContinueWith(_ => read(), TaskScheduler.Default);
        _lastReading = reading;
        _waiting.Enqueue((reading, () => take(reading.Result)));
        VEPersistent.instance.StartTask(HandOverWhenRead(reading));
    }

    /// <summary>Waits for all pending items, and hands them over now.</summary>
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
