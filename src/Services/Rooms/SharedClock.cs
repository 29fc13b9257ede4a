using System.Diagnostics;

namespace Quorvanel.Services;

/// <summary>The server's clock as a client reckons it from its pings.</summary>
internal sealed class SharedClock
{
    // The quickest ping says most about the server's time, but two machines' clocks drift apart.
    private const double SampleLifetime = 60;

    private readonly Lock _gate = new();
    private readonly long _start = Stopwatch.GetTimestamp();
    private double _offset;
    private double _bestRoundTrip = double.MaxValue;
    private double _bestTakenAt;
    private double _latest;
    private double? _scriptOrigin;

    /// <summary>Real seconds on this machine.</summary>
    public double Local => Stopwatch.GetElapsedTime(_start).TotalSeconds;

    public bool FollowsScript { get; private set; }

    /// <summary>In seconds, smoothed.</summary>
    public double RoundTrip { get; private set; }

    /// <summary>Never runs backwards.</summary>
    public double Now
    {
        get
        {
            lock (_gate)
                return _latest = FollowsScript ? _latest : Math.Max(_latest, Local + _offset);
        }
    }

    public void Start(RoomWelcome welcome)
    {
        lock (_gate)
        {
            FollowsScript = welcome.FollowsScript;
            _offset = welcome.Time - Local;
            _latest = welcome.Time;
        }
    }

    public void AddSample(double sentAt, double serverTime)
    {
        lock (_gate)
        {
            var now = Local;
            var roundTrip = now - sentAt;
            RoundTrip = RoundTrip == 0 ? roundTrip : double.Lerp(RoundTrip, roundTrip, 0.25);
            if (roundTrip > _bestRoundTrip && now - _bestTakenAt < SampleLifetime)
                return;
            _bestRoundTrip = roundTrip;
            _bestTakenAt = now;
            _offset = serverTime + roundTrip / 2 - now;
        }
    }

    /// <summary>Moves on by as much as the script's clock has since the first time.</summary>
    public void Follow(double scriptTime)
    {
        lock (_gate)
        {
            _scriptOrigin ??= _latest - scriptTime;
            if (FollowsScript)
                _latest = _scriptOrigin.Value + scriptTime;
        }
    }
}
