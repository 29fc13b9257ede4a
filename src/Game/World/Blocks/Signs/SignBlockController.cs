/*
 * Ties a sign to the wall behind it and to its separately stored text.
 */
using Quorvanel;

namespace VoxelEngine;

public sealed class SignBlockController(SignBlock block) : BlockController(block)
{
    /// <summary>
    /// The cell behind the sign, opposite to where it faces, must be solid.
    /// </summary>
    public override bool CanCreate(Map map, DataBlock cell, Vector3i pos) =>
        map.GetBlock(pos - cell.direction.ToVector3i()).isSolid;

    /// <summary>
    /// Without an active map manager, this does nothing.
    /// </summary>
    public override void OnRemove(Map map, Vector3i pos) => MapsManager.activedMapManager?.RemoveSignText(pos);

    /// <summary>Lets builders write on the sign.</summary>
    public override bool OnClick(Map map, Vector3i pos) => PlayersManager.localPlayer is { canCraft: true }
        && PanelPopupBlock.Open<PanelPopupSignText>(dialog => dialog.sign_pos = pos);
}
