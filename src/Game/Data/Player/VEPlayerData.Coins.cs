namespace Quorvanel;

/// <content>
/// The player's coins. All who sell take them by <see cref="TryPay"/>, all who reward give them by <see cref="Earn"/>.
/// </content>
public static partial class VEPlayerData
{
    public static int Coins { get => _data.coins; set => Set(ref _data.coins, value); }

    /// <summary>Takes a price. Without enough coins, or for a negative price, nothing changes.</summary>
    /// <returns>Whether it was paid.</returns>
    public static bool TryPay(int price)
    {
        if (price < 0 || price > Coins)
            return false;
        Coins -= price;
        return true;
    }

    /// <summary>Gives the player coins. What the record can't hold is lost.</summary>
    public static void Earn(int coins) => Coins = int.CreateSaturating((long)Coins + Math.Max(coins, 0));

    /// <summary>
    /// Coins on their way between this record and the server. An order is saved before the server hears of it, and it ends in
    /// the same save that changes the coins. So whenever the game is stopped, an open order can be sent again, and the server
    /// counts each id once.
    /// </summary>
    public static class Orders
    {
        private const string Prefix = "order";

        /// <summary>The open order for a subject, or a new one. It is not saved yet.</summary>
        /// <param name="subject">What it is for, without spaces.</param>
        /// <param name="coins">What a new one moves.</param>
        public static CoinOrder Open(string subject, int coins)
        {
            if (Find(subject) is { } open)
                return open;
            var order = new CoinOrder(subject, Guid.NewGuid().ToString(), coins);
            Put(ref _data.items.others_int, KeyOf(order), coins);
            return order;
        }

        /// <summary>Null if there is none for that subject.</summary>
        public static CoinOrder? Find(string subject)
        {
            foreach (var (key, coins) in _data.items.others_int ?? [])
            {
                if (key.Split(' ') is [Prefix, var named, var id] && named == subject)
                    return new CoinOrder(subject, id, coins);
            }
            return null;
        }

        public static void Close(CoinOrder order) => Remove(_data.items.others_int, KeyOf(order));

        private static string KeyOf(CoinOrder order) => $"{Prefix} {order.Subject} {order.Id}";
    }
}

/// <param name="Subject">What the coins are for.</param>
/// <param name="Id">By which the server knows the order.</param>
/// <param name="Coins">How many.</param>
public sealed record CoinOrder(string Subject, string Id, int Coins);
