/*
 * Makes the "pets" assets from PetShapes, with the identity rotation at each joint, so pets appear
 * unposed.
 */
using System.Numerics;

namespace Quorvanel.Content;

internal static class PetGenerator
{
    public static void Make(AssetFolder assets) => FigureGenerator.Make(
        assets, "pets", PetShapes.All(), new Vector3(-0.9f, 0.4f, 1),
        (pet, placement) => pet.Faces(placement, _ => Quaternion.Identity));
}
