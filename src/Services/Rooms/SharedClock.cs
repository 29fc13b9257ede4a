using System.Diagnostics;

namespace Quorvanel.Services;

/// <summary>The server's clock, estimated by the client from its pings.</summary>
internal sealed class SharedClock
{
    // The ping with the shortest round trip gives the best estimate. It expires after so many seconds, since clocks drift
    // apart.
    private const double SampleLifetime = 60;

    private readonly Lock _gate = new();
    private readonly long _start = Stopwatch.GetTimestamp();
    private double _offset;
    private double _bestRoundTrip = double.MaxValue;
    private double _bestTakenAt;
    private double _latest;
    private double? _scriptOrigin;

    /// <summary>Seconds of real time on this machine.</summary>
    public double Local => Stopwatch.GetElapsedTime(_start).TotalSeconds;

    public bool FollowsScript { get; private set; }

    /// <summary>The average round-trip time in seconds.</summary>
    public double RoundTrip { get; private set; }

    /// <summary>The server's time in seconds. It never runs backwards.</summary>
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

    /// <summary>Advances the clock by as much as the script's time has advanced since the first call.</summary>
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
