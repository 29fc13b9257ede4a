using System.Diagnostics;
using Microsoft.Data.Sqlite;
using Quorvanel.Game.Tests;
using Quorvanel.Services;
using static Quorvanel.Game.Tests.HeadlessMember;

namespace Quorvanel.Bench;

/// <summary>
/// Mail on the real server, whose table holds a million messages: how long a page takes, and the longest update of the game
/// while it fetches a thousand messages of twenty friends, shows them and writes them to the disk.
/// </summary>
internal static class FriendsBench
{
    private const int Messages = 1_000_000, MailboxSize = 1000, Friends = 20, Pages = 2000, WarmUpPages = 500;

    public static void Run()
    {
        using var server = new TemporaryServer();
        Folders.Data = Path.Combine(server.Folder, "player");
        var notice = server.Start();
        var friends = new Player[Friends];
        for (var i = 0; i < Friends; i++)
            friends[i] = new Player(notice, new ServerLink(), Guid.NewGuid().ToString());
        // Nothing is drawn: without a graphics card, that would wait for the cores on which the server and the other threads run.
        var loop = new Loop(new JumpingClock { WaitsForWork = false }, new NullWindow(), new NullDevice());
        Startup.Run();
        VEPersistent.instance.StartTask(VEPlayerData.LoadPlayerData());
        loop.RunFrames();
        var player = new Player(notice, Backend.Link, VEPlayerData.Identify);
        // The first mail has the runtime compile what receives it. A published game is compiled already.
        var first = new SentMail(Guid.NewGuid().ToString(), player.Id, MailKind.Chat, Message: "Hello!");
        Expect(friends[0].Mailbox.SendAsync(first).Result);
        var refresh = OpenFriends(loop, friends);

        // All mail of the mailboxes is later than the first.
        var newest = DateTimeOffset.UtcNow.AddMilliseconds(MailboxSize);
        FillMailboxes(Path.Combine(server.Folder, "server.db"), newest, [player, .. friends], friends);
        MeasurePages(friends, newest.UtcDateTime);
        MeasureStall(loop, refresh, friends);
        Startup.Reset();
        AtomicFile.Finish();
    }

    private static void FillMailboxes(string database, DateTimeOffset newest, Player[] readers, Player[] senders)
    {
        using var connection = new SqliteConnection($"Data Source={database};Pooling=False");
        connection.Open();
        using var transaction = connection.BeginTransaction();
        using var insert = connection.CreateCommand();
        insert.CommandText = $"""
            INSERT INTO mail (recipient, time, sender, id, kind, account_id, message, is_accepted)
            VALUES (@recipient, @time, @sender, @id, {(int)MailKind.Chat}, @account, 'Shall we go on with the castle tonight?', 0)
            """;
        string[] names = ["@recipient", "@time", "@sender", "@id", "@account"];
        var values = Array.ConvertAll(names, name => insert.Parameters.AddWithValue(name, ""));
        for (var i = 0; i < Messages; i++)
        {
            var (mailbox, number) = (i % (Messages / MailboxSize), i / (Messages / MailboxSize));
            var sender = senders[number % senders.Length];
            values[0].Value = mailbox < readers.Length ? readers[mailbox].Id : new Guid(mailbox, 0, 0, new byte[8]).ToString();
            values[1].Value = newest.ToUnixTimeMilliseconds() - MailboxSize + number;
            values[2].Value = sender.Id;
            values[3].Value = new Guid(i, 1, 0, new byte[8]).ToString();
            values[4].Value = sender.AccountId;
            insert.ExecuteNonQuery();
        }
        transaction.Commit();
    }

    private static void MeasurePages(Player[] readers, DateTime newest)
    {
        var random = new Random(1);
        var milliseconds = new double[Pages];
        for (var i = -WarmUpPages; i < Pages; i++)
        {
            var start = Stopwatch.GetTimestamp();
            var after = newest.AddMilliseconds(-random.Next(MailCalls.PageSize, MailboxSize));
            var reader = readers[(i + WarmUpPages) % readers.Length];
            Expect(reader.Mailbox.ReadMailAsync(new MailQuery(after)).Result);
            // The first calls open connections, and have the server compile what they need.
            if (i >= 0)
                milliseconds[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(milliseconds);
        Figure.Print("friends.page", milliseconds[Pages * 99 / 100], "ms");
        Figure.Print("friends.page.median", milliseconds[Pages / 2], "ms");
    }

    /// <summary>Opens the list of friends, and returns its button that fetches new mail.</summary>
    private static Button OpenFriends(Loop loop, Player[] friends)
    {
        SocialManager.Data.friends.AddRange(friends.Select(friend => new SocialFriend { id = friend.Id, name = "Friend" }));
        var buttons = PanelsManager.ShowUIPanel<PanelSocial>().GameObject.GetComponentsBelow<Button>();
        var refresh = buttons.First(
            button => button.GameObject.GetComponentsBelow<Sprite>().Any(icon => icon.SpriteName == "IconRefresh"));
        WaitFor(loop, refresh);
        return refresh;
    }

    /// <summary>Runs frames until the mail has been fetched. Returns the seconds of the slowest frame.</summary>
    private static double WaitFor(Loop loop, Button refresh)
    {
        var longest = 0.0;
        for (var framesAfter = 0; framesAfter < 10; framesAfter += refresh.IsUsable ? 1 : 0)
        {
            longest = Math.Max(longest, Figure.BestSeconds(1, loop.RunFrames));
            Thread.Sleep(5);
        }
        return longest;
    }

    private static void MeasureStall(Loop loop, Button refresh, Player[] friends)
    {
        refresh.Click();
        var longest = WaitFor(loop, refresh);
        if (friends.Sum(friend => SocialManager.LoadFriendMessage(friend.Id).messages.Count) != MailboxSize + 1)
            throw new InvalidOperationException("Some of the messages are missing.");
        Figure.Print("friends.stall", longest * 1000, "ms");
    }

    /// <summary>A player who is logged in.</summary>
    private sealed class Player
    {
        public Player(ServerNotice server, ServerLink link, string id)
        {
            Id = id;
            Mailbox = new FriendsClient(link);
            AccountId = Task.Run(async () =>
            {
                using var accounts = new AccountsClient(link);
                Expect(await link.OpenAsync(server.Address, server.Fingerprint));
                var login = Expect(await accounts.LoginWithDeviceAsync(Guid.NewGuid().ToString(), AccountRules.NewSecret()));
                Expect(await accounts.ClaimPlayerAsync(id));
                return login.Account.AccountId;
            }).Result;
        }

        public string Id { get; }

        public string AccountId { get; }

        public FriendsClient Mailbox { get; }
    }
}
