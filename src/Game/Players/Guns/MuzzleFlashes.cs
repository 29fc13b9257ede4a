/*
 * Lends hidden flash objects to muzzles and reuses them once they are inactive again. The
 * constructor fills a list per category, Show places the first inactive flash at the muzzle, and
 * VEPersistent disables it after its short life, which returns it to the pool.
 */
namespace Quorvanel;

/// <summary>A pool of muzzle flashes for the guns of other players. Each category has many shapes in random order.</summary>
internal sealed class MuzzleFlashes
{
    private const int CopiesPerShape = 2;
    private const float Size = 0.0525f, MinShare = 0.82f, Seconds = 0.04f;

    private readonly Dictionary<MuzzleFlashCategory, List<Transform>> _flashes = [];
    private readonly Transform _container;

    public MuzzleFlashes(Transform container)
    {
        _container = container;
        foreach (var category in Enum.GetValues<MuzzleFlashCategory>())
        {
            var count = MuzzleFlashShape.CountOf(category);
            // With 3 shapes and 2 copies the numbers run from 0 to 5, and number % count gives
            // each shape twice.
            var order = Enumerable.Range(0, count * CopiesPerShape).ToArray();
            GameRandom.Shared.Shuffle(order);
            _flashes[category] = [.. order.Select(number => Create(category, number % count))];
        }
    }

    /// <summary>Shows a free flash for a moment.</summary>
    public void Show(Transform muzzle, MuzzleFlashCategory category)
    {
        if (category == MuzzleFlashCategory.None)
            return;
        var flashes = _flashes[category];
        var flash = flashes.Find(static flash => !flash.GameObject.IsActive);
        // If all flashes of the category are lit, its list grows by one, which stays for later
        // shots.
        if (flash == null)
            flashes.Add(flash = Create(category, GameRandom.Shared.Next(MuzzleFlashShape.CountOf(category))));
        flash.Position = muzzle.Position;
        flash.LocalScale = new Vector3(Size * GameRandom.Shared.Between(MinShare, 1));
        flash.Rotation = Rotation.Look(muzzle.Forward) * Rotation.FromEuler(0, 0, GameRandom.Shared.Between(0, 360));
        flash.GameObject.IsActive = true;
        VEPersistent.instance.DelayedDisableGameObjects.Add(new() { Target = flash.GameObject, Life = Seconds });
    }

    private Transform Create(MuzzleFlashCategory category, int number)
    {
        var flash = MuzzleFlash.Instantiate(_container, category, number);
        // Inactive means free, so a new flash must start that way.
        flash.GameObject.IsActive = false;
        return flash;
    }
}
