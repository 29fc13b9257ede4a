using Quorvanel;

namespace VoxelEngine;

/// <content>The characters that the map's description places on the map, such as shop keepers.</content>
public sealed partial class MapManager
{
    private const float NpcHeight = 1.8f;

    private readonly List<NpcData> _npcs = [];

    /// <summary>
    /// Returns the first character, in the order of the map's description, that a ray hits within a distance.
    /// </summary>
    public NpcData? GetHitNpcInformation(in Ray ray, float distance)
    {
        foreach (var npc in _npcs)
        {
            if (ray.Cross(npc.boundary) is var (entry, exit) && entry <= distance && exit >= 0)
                return npc;
        }
        return null;
    }

    private void CreateNpcs()
    {
        foreach (var npc in meta?.npc_metas ?? [])
        {
            if (ItemMobsManager.GetMeta(npc.mob) is not { } kind)
                continue;
            var mob = kind.Get(new GameObject(npc.id, this).Transform);
            mob.skinTextureName = npc.skin;
            mob.position = npc.position + new Vector3(0.5f, -MapCell.RawRows, 0.5f);
            (mob as MobBaseMoveable)?.motor.UpdateMotorAnimation();

            var hud = mob.Transform.CreateChild<PlayerHud>("Title");
            hud.SetLocalPosition(Vector3.UnitY * npc.title_height);
            hud.SetHud(showIcon: false, VELocalization.Get(npc.title), VELocalization.Get(npc.title_sub));
            var corner = mob.position - new Vector3(0.5f, 0, 0.5f);
            _npcs.Add(new NpcData(npc, mob, hud, new Bounds(corner, corner + new Vector3(1, NpcHeight, 1))));
        }
    }

    /// <summary>Turns the characters and their titles towards the camera.</summary>
    private void TurnNpcs()
    {
        if (VECamera.cameraTransform is not { } camera)
            return;
        foreach (var npc in _npcs)
        {
            npc.mob.forward = (camera.Position - npc.mob.position) with { Y = 0 };
            npc.hud.LookAtTransform(camera);
        }
    }
}
