namespace VoxelEngine;

/// <summary>A lever with one model for off and one for on. Players can't place it, but some maps contain it.</summary>
public sealed class ButtonThirdPartyBlock(string pack, string modelOff, string modelOn)
    : SwitchedModelBlock(pack, modelOff, modelOn)
{
    public override bool isElectricPower => true;

    public override void Init()
    {
        base.Init();
        controller = new ButtonThirdPartyBlockController(this);
    }
}

public sealed class ButtonThirdPartyBlockController(ButtonThirdPartyBlock block) : ElectricSwitchBlockController(block)
{
    public override bool CanCreate(Map map, DataBlock cell, Vector3i pos) => false;

    /// <summary>Switches the lever for this player only: nothing is sent to the others.</summary>
    public override bool OnClick(Map map, Vector3i pos, IBlockUser? user)
    {
        var cell = map.GetBlock(pos);
        map.Cover(pos, cell with { upsideDown = !cell.upsideDown });
        MapElectrics.Switch(map, pos, isOn: !cell.upsideDown);
        return true;
    }
}
