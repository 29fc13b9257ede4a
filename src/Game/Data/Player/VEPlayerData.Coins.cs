namespace Quorvanel;

/// <content>The player's coins. All prices are paid by <see cref="TryPay"/>, all rewards given by <see cref="Earn"/>.</content>
public static partial class VEPlayerData
{
    public static int Coins { get => _data.coins; set => Set(ref _data.coins, value); }

    /// <summary>Pays a price. If the player has too few coins, or the price is negative, nothing changes.</summary>
    /// <returns>Whether the price was paid.</returns>
    public static bool TryPay(int price)
    {
        if (price < 0 || price > Coins)
            return false;
        Coins -= price;
        return true;
    }

    /// <summary>Gives the player coins, up to the maximum of an int.</summary>
    public static void Earn(int coins) => Coins = int.CreateSaturating((long)Coins + Math.Max(coins, 0));

    /// <summary>
    /// Transfers of coins between this record and the server. An order is saved before it is sent to the server, and deleted in
    /// the same save that changes the coins. So if the game is stopped at any time, an open order can be sent again, and the
    /// server processes each id only once.
    /// </summary>
    public static class Orders
    {
        private const string Prefix = "order";

        /// <summary>Returns the open order for a subject, or creates one. The caller saves.</summary>
        /// <param name="subject">The purpose of the order, without spaces.</param>
        /// <param name="coins">The number of coins for a new order.</param>
        public static CoinOrder Open(string subject, int coins)
        {
            if (Find(subject) is { } open)
                return open;
            var order = new CoinOrder(subject, Guid.NewGuid().ToString(), coins);
            Put(ref _data.items.others_int, KeyOf(order), coins);
            return order;
        }

        /// <summary>Returns the open order for a subject; null if there is none.</summary>
        public static CoinOrder? Find(string subject)
        {
            foreach (var (key, coins) in _data.items.others_int ?? [])
            {
                if (key.Split(' ') is [Prefix, var named, var id] && named == subject)
                    return new CoinOrder(subject, id, coins);
            }
            return null;
        }

        /// <summary>Sets the number of coins that the server has confirmed. The caller saves.</summary>
        public static CoinOrder Confirm(CoinOrder order, int coins)
        {
            Put(ref _data.items.others_int, KeyOf(order), coins);
            return order with { Coins = coins };
        }

        public static void Close(CoinOrder order) => Remove(_data.items.others_int, KeyOf(order));

        private static string KeyOf(CoinOrder order) => $"{Prefix} {order.Subject} {order.Id}";
    }
}

/// <param name="Subject">The purpose of the order.</param>
/// <param name="Id">The id by which the server recognises a repeated order.</param>
/// <param name="Coins">The number of coins to transfer: what the server has confirmed or, until then, what the player saw.</param>
public sealed record CoinOrder(string Subject, string Id, int Coins);
