namespace Quorvanel;

/// <summary>The bodies of killed players, one for each colour. A body lies on the floor until somebody reports it.</summary>
internal sealed class CrewBodies
{
    private readonly Dictionary<string, GameObject> _bodies = [];

    /// <summary>Places the body of a colour at its owner's position, unless it is shown already.</summary>
    public void Place(string color, PlayerBase victim)
    {
        if (!_bodies.TryGetValue(color, out var body))
        {
            body = _bodies[color] = new GameObject($"CrewBody_{color}") { IsActive = false };
            PrefabModel.BuildLikeFigure(body, "SpaceshipCrew");
        }
        if (body.IsActive)
            return;
        body.Transform.Position = victim.position;
        body.Transform.LocalEuler = new Vector3(0, victim.headDirection.Y, 0);
        VELightMap.LightMapModels(body.Transform, victim.position);
        body.IsActive = true;
    }

    /// <summary>Returns the colour of a body within a distance; null if there is none.</summary>
    public string? FindNear(Vector3 place, float distance)
    {
        foreach (var (color, body) in _bodies)
        {
            if (body.IsActive && Vector3.Distance(body.Transform.Position, place) <= distance)
                return color;
        }
        return null;
    }

    /// <summary>Removes a body.</summary>
    /// <returns>Whether the body was there.</returns>
    public bool Hide(string color)
    {
        if (_bodies.GetValueOrDefault(color) is not { IsActive: true } body)
            return false;
        body.IsActive = false;
        return true;
    }

    public void HideAll() => _bodies.Values.ExecuteForEach(body => body.IsActive = false);

    public void Destroy()
    {
        _bodies.Values.ExecuteForEach(body => body.Destroy());
        _bodies.Clear();
    }
}
