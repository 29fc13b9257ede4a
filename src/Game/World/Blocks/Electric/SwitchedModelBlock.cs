namespace VoxelEngine;

/// <summary>A model that is exchanged for another while the cell is under power.</summary>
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
