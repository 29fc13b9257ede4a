namespace VoxelEngine;

/// <summary>A block with two models, one of which is shown while the cell is powered.</summary>
public abstract class SwitchedModelBlock(string pack, string modelOff, string modelOn) : ThirdPartyModelBlock(pack, modelOff)
{
    private VEThirdPartyModel? _modelOn;

    public override bool isElectric => true;

    public override void Init()
    {
        base.Init();
        _modelOn = ModelPacks.Load(PackName, modelOn);
    }

    public override VEThirdPartyModel? GetModelData(Map? map, Vector3i pos) =>
        map != null && MapElectrics.GetBlockElectricStatus(map, pos) ? _modelOn : base.GetModelData(map, pos);
}
