/*
 * Sets up the humans and pets once, then runs the same frame loop for time and for allocation.
 * AddHuman hands back a closure that steers one pair, and RunFrames calls these before it advances
 * the animators and reads the parts, so that each stage works on the result of the one before.
 */
namespace Quorvanel.Bench;

/// <summary>What posing a full room of humans costs: they walk, look about and strike, each with an animated pet.</summary>
internal static class HumansBench
{
    private const int Players = 24;
    private const int Frames = 600;

    public static void Run()
    {
        Startup.Reset();
        Startup.Run();
        var room = new GameObject("Room").Transform;
        // The array makes the figures at once. They have to exist before the next two lines search
        // the room for their parts.
        Action[] posers = [.. Enumerable.Range(0, Players).Select(player => AddHuman(player, room))];
        Animator[] animators = [.. room.GameObject.GetComponentsBelow<Animator>()];
        Transform[] parts = [.. room.GameObject.GetComponentsBelow<Renderer>().Select(renderer => renderer.Transform)];

        Figure.Print("figures.humans.update", Figure.BestSeconds(20, RunFrames) / Frames * 1000, "ms");
        var before = GC.GetAllocatedBytesForCurrentThread();
        RunFrames();
        var allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        Figure.Print("figures.humans.allocated", (double)allocated / Frames, "bytes");
        Startup.Reset();

        void RunFrames()
        {
            for (var frame = 0; frame < Frames; frame++)
            {
                foreach (var pose in posers)
                    pose();
                foreach (var animator in animators)
                    animator.Advance(Time.Delta);
                // Drawing asks where each part has come to.
                foreach (var part in parts)
                    _ = part.World;
            }
        }
    }

    /// <summary>Creates the figures of a player, and returns what steers them in each update.</summary>
    private static Action AddHuman(int player, Transform room)
    {
        // The player's number is the index, so there must be at least 24 humans. Pets are reused
        // in turn when there are fewer.
        var human = ItemHumansManager.GetItemHumans()[player].GetUnusedHuman(room)!;
        var pets = ItemPetAnimatorsManager.GetItemPets();
        var pet = pets[player % pets.Count].GetUnusedPet(room)!;
        // Sets the players seven frames apart. Player 1 first strikes in his 113th update, player
        // 0 in his 120th, and no two of the 24 strike in the same one.
        var frame = player * 7;
        return () =>
        {
            // The closure keeps its count between runs, so a new run goes on where the last one
            // ended.
            var (sin, cos) = MathF.SinCos(++frame / 60f);
            human.UpdateHumanPoser(4, new Vector3(sin, 0, cos) * 4, new Vector2(20 * sin, float.RadiansToDegrees(frame / 60f)));
            if (frame % 120 == 0)
                human.PlayAttackAnimationThrow();
            pet.PlayMoveAnimation(running: false);
        };
    }
}
