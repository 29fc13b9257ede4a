using MessagePack;

namespace Quorvanel;

/// <summary>Emotes as key frames, which can be serialized.</summary>
[MessagePackObject]
public sealed class EmotionAnimations
{
    [Key(0)] public List<EmotionAnimation>? animations;
}

[MessagePackObject]
public sealed class EmotionAnimation
{
    [Key(0)] public string? name;
    [Key(1)] public List<EmotionAnimationPart>? parts;
}

/// <summary>The key frames of one bone of the <see cref="EmotionArmature"/>, by channels.</summary>
[MessagePackObject]
public sealed class EmotionAnimationPart
{
    [Key(0)] public string? name;
    [Key(1)] public List<EmotionAnimationKeyFrame>? kf_position_x;
    [Key(2)] public List<EmotionAnimationKeyFrame>? kf_position_y;
    [Key(3)] public List<EmotionAnimationKeyFrame>? kf_position_z;
    [Key(4)] public List<EmotionAnimationKeyFrame>? kf_rotation_x;
    [Key(5)] public List<EmotionAnimationKeyFrame>? kf_rotation_y;
    [Key(6)] public List<EmotionAnimationKeyFrame>? kf_rotation_z;
    [Key(7)] public List<EmotionAnimationKeyFrame>? kf_scale_x;
    [Key(8)] public List<EmotionAnimationKeyFrame>? kf_scale_y;
    [Key(9)] public List<EmotionAnimationKeyFrame>? kf_scale_z;
}

/// <summary>A key frame: a value at a time, and four numbers for the shape of the curve around it.</summary>
[MessagePackObject]
public sealed class EmotionAnimationKeyFrame
{
    [Key(0)] public int time;
    [Key(1)] public float value;
    [Key(2)] public float p0;
    [Key(3)] public float p1;
    [Key(4)] public float p2;
    [Key(5)] public float p3;
}
