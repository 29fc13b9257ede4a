namespace Quorvanel.Catalog;

/// <summary>A kind of cart that players ride on rails.</summary>
/// <param name="Id">The id of the cart, which names its model, its icon and its text, and is saved with the player.</param>
/// <param name="Speed">
/// The speed on level rails, in blocks a second. The two speeds after it are those uphill and downhill.
/// </param>
/// <param name="SeatHeight">How far above the rail the rider sits, in blocks.</param>
/// <param name="WheelSize">The diameter of the wheels in sixteenths of a block; 0 for a cart without wheels.</param>
public sealed record CartKind(
    string Id, int Price, int Stars, float Speed, float SpeedMin, float SpeedMax, float SeatHeight, float WheelSize = 0)
{
    /// <summary>The pack of models that holds all carts.</summary>
    public const string ModelPack = "Carts";

    public static readonly IReadOnlyList<CartKind> All =
    [
        new("SI_Prop_Basket_HandleDown_01", Price: 0, Stars: 1, 1.9f, 1.1f, 3.2f, SeatHeight: 0.17f, WheelSize: 3.4f),
        new("SI_Prop_Basket_HandleDown_02", Price: 0, Stars: 1, 2.0f, 1.2f, 3.3f, SeatHeight: 0.21f, WheelSize: 3.4f),
        new("SI_Prop_CarboardBox_02", Price: 120, Stars: 2, 2.2f, 1.3f, 3.4f, SeatHeight: 0.18f, WheelSize: 3.4f),
        new("SI_Prop_ShoppingTrolley_01", Price: 120, Stars: 2, 2.3f, 1.3f, 3.5f, SeatHeight: 0.51f, WheelSize: 3),
        new("SI_Prop_MopBin_01", Price: 0, Stars: 3, 2.5f, 1.4f, 3.8f, SeatHeight: 0.24f, WheelSize: 3.2f),
        new("SC_Christmas_Sleigh", Price: 220, Stars: 3, 2.6f, 1.5f, 3.8f, SeatHeight: 0.35f),
    ];

    /// <summary>The name of the model of one wheel, whose hub lies on the middle of its cell's floor.</summary>
    public string WheelModel => $"{Id}_Wheel";

    /// <summary>The positions of the wheels' hubs, in sixteenths of a block from the middle of the floor.</summary>
    public Vector3[] Hubs => WheelSize == 0 ? [] : [Hub(-6.9f, -5), Hub(6.9f, -5), Hub(-6.9f, 5), Hub(6.9f, 5)];

    private Vector3 Hub(float x, float z) => new(x, WheelSize / 2, z);
}
