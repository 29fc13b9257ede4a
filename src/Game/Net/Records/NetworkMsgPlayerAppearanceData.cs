using MessagePack;

namespace Quorvanel;

/// <summary>The kinds of <see cref="NetworkMsgPlayerAppearanceData"/>.</summary>
public enum Appearance
{
    Invalid = 0,
    Modern = 1,
    Player = 2,
    Human = 3,
    Others = 4,
    MovingBlock = 5,
    StaticBlock = 6,
}

/// <summary>A player's appearance. Two records are equal if the appearances look the same.</summary>
[MessagePackObject]
[Union(0, typeof(NetworkMsgPlayerAppearanceModern))]
[Union(1, typeof(NetworkMsgPlayerAppearancePlayer))]
[Union(2, typeof(NetworkMsgPlayerAppearanceHuman))]
[Union(3, typeof(NetworkMsgPlayerAppearanceOthers))]
[Union(4, typeof(NetworkMsgPlayerAppearanceMovingBlock))]
[Union(5, typeof(NetworkMsgPlayerAppearanceStaticBlock))]
public abstract record NetworkMsgPlayerAppearanceData : ICheckedRecord
{
    /// <summary>
    /// The value of <see cref="mobPet"/> for a pet that is an animated model, whose name is in <see cref="mobPetSkin"/>.
    /// </summary>
    public const string RarePet = "RARE";

    [Key(0)] public Appearance appearance;

    /// <summary>The number of the player's tail; 0 for none.</summary>
    [Key(1)] public int tail;

    [Key(2)] public string? mobPet;
    [Key(3)] public string? mobPetSkin;

    /// <summary>Validates the record. Names that no catalogue contains are allowed: they show nothing.</summary>
    public void Check()
    {
        if (!IsValid() || !PeerLimits.AreNames(mobPet, mobPetSkin))
            throw new InvalidDataException("The appearance is invalid.");
    }

    /// <summary>
    /// Returns whether <see cref="appearance"/> matches the type of the record, and whether its own members are valid.
    /// </summary>
    protected abstract bool IsValid();
}

/// <summary>The appearance of a player as an animated human.</summary>
[MessagePackObject]
public sealed record NetworkMsgPlayerAppearanceModern : NetworkMsgPlayerAppearanceData
{
    [Key(4)] public string? modelName;
    [Key(5)] public string? mobRiding;
    [Key(6)] public string? mobRidingSkin;

    public NetworkMsgPlayerAppearanceModern() => appearance = Appearance.Modern;

    protected override bool IsValid() =>
        appearance == Appearance.Modern && PeerLimits.AreNames(modelName, mobRiding, mobRidingSkin);
}

/// <summary>The appearance of a player as a classic block figure.</summary>
[MessagePackObject]
public sealed record NetworkMsgPlayerAppearancePlayer : NetworkMsgPlayerAppearanceData
{
    [Key(4)] public string? skin;
    [Key(5)] public string? mobRiding;
    [Key(6)] public string? mobRidingSkin;
    [Key(7)] public string? cape;
    [Key(8)] public string? banner;

    /// <summary>Twelve numbers: the scales in x, y and z of head, body, arms and legs.</summary>
    [Key(9)] public string? scale;

    [Key(10)] public int helmet;
    [Key(11)] public int chestplate;
    [Key(12)] public int legs;
    [Key(13)] public int boots;

    public NetworkMsgPlayerAppearancePlayer() => appearance = Appearance.Player;

    protected override bool IsValid() =>
        appearance == Appearance.Player && PeerLimits.AreNames(skin, mobRiding, mobRidingSkin, cape, banner, scale);
}

/// <summary>The appearance of a player as another creature on two legs.</summary>
[MessagePackObject]
public sealed record NetworkMsgPlayerAppearanceHuman : NetworkMsgPlayerAppearanceData
{
    [Key(4)] public string? mob;
    [Key(5)] public string? skin;
    [Key(6)] public string? mobRiding;
    [Key(7)] public string? mobRidingSkin;
    [Key(8)] public string? cape;
    [Key(9)] public string? banner;

    public NetworkMsgPlayerAppearanceHuman() => appearance = Appearance.Human;

    protected override bool IsValid() =>
        appearance == Appearance.Human && PeerLimits.AreNames(mob, skin, mobRiding, mobRidingSkin, cape, banner);
}

/// <summary>The appearance of a player as any other creature.</summary>
[MessagePackObject]
public sealed record NetworkMsgPlayerAppearanceOthers : NetworkMsgPlayerAppearanceData
{
    /// <summary>The value of <see cref="mob"/> for a body of crafted parts, whose name is in <see cref="skin"/>.</summary>
    public const string Deformation = "deformation";

    [Key(4)] public string? mob;
    [Key(5)] public string? skin;

    public NetworkMsgPlayerAppearanceOthers() => appearance = Appearance.Others;

    protected override bool IsValid() => appearance == Appearance.Others && PeerLimits.AreNames(mob, skin);
}

/// <summary>The appearance of a player as a walking block.</summary>
[MessagePackObject]
public sealed record NetworkMsgPlayerAppearanceMovingBlock : NetworkMsgPlayerAppearanceData
{
    [Key(4)] public byte id;
    [Key(5)] public int subId;

    public NetworkMsgPlayerAppearanceMovingBlock() => appearance = Appearance.MovingBlock;

    [IgnoreMember] public Block? Block => BlocksManager.GetBlock(id, subId);

    protected override bool IsValid() => appearance == Appearance.MovingBlock;
}

/// <summary>The appearance of a player as a block that stands in a cell of the world.</summary>
[MessagePackObject]
public sealed record NetworkMsgPlayerAppearanceStaticBlock : NetworkMsgPlayerAppearanceData
{
    [Key(4)] public byte id;
    [Key(5)] public int subId;
    [Key(6)] public Vector3i blockPos;

    public NetworkMsgPlayerAppearanceStaticBlock() => appearance = Appearance.StaticBlock;

    [IgnoreMember] public Block? Block => BlocksManager.GetBlock(id, subId);

    protected override bool IsValid() => appearance == Appearance.StaticBlock && PeerLimits.IsPlace(blockPos);
}
