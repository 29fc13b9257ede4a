namespace Quorvanel;

/// <summary>All footholds that a player can reach from a start, with the easiest routes there and back.</summary>
internal sealed class WalkRange
{
    /// <summary>For each foothold the next one towards the start: on the route from the start, and on the route back.</summary>
    private readonly Dictionary<Foothold, Foothold> _out, _back;

    public WalkRange(WalkGraph graph, Foothold start)
    {
        Start = start;
        var arrivals = new Dictionary<Foothold, List<(Foothold, float)>>();
        _out = Search(start, from =>
        {
            var steps = new List<(Foothold To, float Cost)>(4);
            if (graph.GetSteps(from, steps))
                Exits.Add(from);
            foreach (var (to, cost) in steps)
            {
                if (!arrivals.TryGetValue(to, out var sources))
                    arrivals[to] = sources = new(4);
                sources.Add((from, cost));
            }
            return steps;
        });
        _back = Search(start, to => arrivals.GetValueOrDefault(to) ?? []);
    }

    public Foothold Start { get; }

    /// <summary>All footholds that can be reached, the nearest first.</summary>
    public IEnumerable<Foothold> Reached => _out.Keys;

    /// <summary>The footholds from which a player can't get back to the start.</summary>
    public IEnumerable<Foothold> Traps => Reached.Where(place => !_back.ContainsKey(place));

    /// <summary>The footholds from which a player can leave the map.</summary>
    public List<Foothold> Exits { get; } = [];

    public bool Reaches(Foothold? place) => place is { } goal && _out.ContainsKey(goal);

    /// <summary>Returns the route from the start to a foothold, and back if there is a way.</summary>
    public List<Foothold> RoundTrip(Foothold goal) =>
        [.. ToStart(_out, goal).Reverse(), .. _back.ContainsKey(goal) ? ToStart(_back, goal) : []];

    private IEnumerable<Foothold> ToStart(Dictionary<Foothold, Foothold> next, Foothold place)
    {
        for (; place != Start; place = next[place])
            yield return place;
        yield return Start;
    }

    private static Dictionary<Foothold, Foothold> Search(Foothold start, Func<Foothold, List<(Foothold To, float Cost)>> stepsOf)
    {
        var found = new Dictionary<Foothold, Foothold>();
        var open = new PriorityQueue<(Foothold Place, Foothold From), float>([((start, start), 0)]);
        while (open.TryDequeue(out var step, out var cost))
        {
            if (!found.TryAdd(step.Place, step.From))
                continue;
            foreach (var next in stepsOf(step.Place))
            {
                if (!found.ContainsKey(next.To))
                    open.Enqueue((next.To, step.Place), cost + next.Cost);
            }
        }
        return found;
    }
}
