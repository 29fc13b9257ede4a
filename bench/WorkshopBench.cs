/*
 * Measures how fast the workshop answers list requests and how long its list holds up a frame. A
 * temporary server runs once to create its tables, is stopped while rows are inserted straight
 * into its database, and starts again for the measurements. LogIn must come before them, because
 * both use its connection. MeasurePages times plain requests, while MeasureStall publishes
 * documents with icons and lets Scroll drive a real panel. Loading and scrolling both advance
 * through RunUpdate, which uses whichever loop _loop holds at that moment.
 */
using System.Diagnostics;
using Microsoft.Data.Sqlite;
using Quorvanel.Game.Tests;
using Quorvanel.Services;
using static Quorvanel.Game.Tests.HeadlessMember;

namespace Quorvanel.Bench;

/// <summary>
/// The workshop of the real server over TLS, with 100,000 documents. First pages anywhere in both orders are fetched one
/// after the other; then the game scrolls through 500 documents, while their icons arrive.
/// </summary>
internal sealed class WorkshopBench
{
    private const int Documents = 100_000, Pages = 2000, PageRows = 50;
    /// <summary>
    /// Scrolled is both the number of documents that ShareAsync publishes for a type and the row at
    /// which Scroll stops, so a measured list has just enough rows of its own.
    /// </summary>
    private const int Scrolled = 500, Columns = 5, IconSide = 256;
    private const string ListedType = "Map";

    private static readonly TimeSpan _frame = TimeSpan.FromSeconds(1 / 60.0);

    private readonly MouseWindow _window = new();
    /// <summary>
    /// Names the player at login, serves for the device login and is part of the folder that icons
    /// are uploaded to, so it has to stay the same throughout.
    /// </summary>
    private readonly string _session = Guid.NewGuid().ToString();
    /// <summary>
    /// Begins with a device that draws nothing; MeasureStall replaces it for the drawn figure.
    /// </summary>
    private Loop _loop;

    private WorkshopBench() => _loop = CreateLoop(new NullDevice());

    public static void Run()
    {
        // One player publishes 500 weapons and 500 helmets, so the daily limit has to allow 1000.
        using var server = new TemporaryServer($"--Limits:PublicationsPerDay={2 * Scrolled}");
        Folders.Data = Path.Combine(server.Folder, "player");
        // The start creates the tables.
        server.Start();
        // The table is filled through a connection of its own while no server has the database
        // open.
        server.Kill();
        FillTable(Path.Combine(server.Folder, "server.db"));
        var bench = new WorkshopBench();
        bench.LogIn(server.Start().Address);
        MeasurePages();
        bench.MeasureStall();
        Startup.Reset();
        AtomicFile.Finish();
    }

    /// <summary>A player's game doesn't wait for the icons that it downloads.</summary>
    private Loop CreateLoop(GraphicsDevice device) => new(new JumpingClock { WaitsForWork = false }, _window, device);

    private static void FillTable(string path)
    {
        // Without pooling, disposing the connection closes the file before the server starts
        // again.
        using var connection = new SqliteConnection($"Data Source={path};Pooling=False");
        connection.Open();
        // One transaction spares a commit for each of the 100,000 rows. CreateCommand hands the
        // open transaction to the command.
        using var transaction = connection.BeginTransaction();
        using var command = connection.CreateCommand();
        command.CommandText = """
            INSERT INTO workshop_documents (id, type, owner_id, owner_name, name, price, version, downloads, updated, is_listed)
            VALUES ($id, $type, $id, 'Author', 'A castle by the sea', 100, 1, $downloads, $updated, 1)
            """;
        // The same value fills id and owner_id, so each document has a different owner. Only the
        // three values that vary are set again in the loop.
        var id = command.Parameters.Add("$id", SqliteType.Text);
        command.Parameters.AddWithValue("$type", ListedType);
        var downloads = command.Parameters.Add("$downloads", SqliteType.Integer);
        var updated = command.Parameters.Add("$updated", SqliteType.Integer);
        // The fixed seed repeats the same download counts in each run. A draw of 0.5 gives 19
        // downloads, one near 1 gives 9 and one near 0 up to 10,000.
        var random = new Random(1);
        for (var i = 0; i < Documents; i++)
        {
            id.Value = Guid.NewGuid().ToString();
            // Most have been bought a few times, so that many stand equal.
            downloads.Value = (int)(10 / (random.NextDouble() + 0.001));
            // Rows are one second apart, which MeasurePages relies on to turn a place into a time.
            updated.Value = 1_700_000_000_000 + i * 1000L;
            command.ExecuteNonQuery();
        }
        transaction.Commit();
    }

    private void LogIn(Uri server)
    {
        Startup.Reset();
        Startup.Run();
        Authentication.OnPlayerLogin("bench", _session);
        // The continuations run on pool threads, so blocking this one in Wait doesn't hold them
        // up.
        Task.Run(async () =>
        {
            Expect(await Backend.Link.OpenAsync(server, null));
            Expect(await Backend.Accounts.LoginWithDeviceAsync(_session, AccountRules.NewSecret()));
        }).Wait();
        CloudTableManager.InitCloudTable();
        for (var loading = VEPersistent.instance.StartTask(VEPlayerData.LoadPlayerData()); loading.IsRunning;)
            RunUpdate();
    }

    private static void MeasurePages()
    {
        var random = new Random(2);
        var milliseconds = new double[Pages];
        // The 200 requests with a negative index warm up the server and the client and are not
        // recorded.
        for (var i = -Pages / 10; i < Pages; i++)
        {
            var isPopular = i % 2 == 0;
            // The last page in each order, and any other.
            var place = i % 10 < 2 ? 0.0002 : random.NextDouble();
            // The place is the share of rows that follow the mark, derived by inverting the
            // formulas of FillTable. In the latest order 0.0002 gives 20 seconds after the oldest
            // row, which leaves about 20 rows, less than a page. In the popular order it gives 9
            // downloads, the lowest count; the "8" lies midway among the first digits of the ids,
            // which splits the rows that stand equal.
            var after = isPopular
                ? new PageMark((long)(10 / (1 - place + 0.001)), "8")
                : new PageMark(1_700_000_000_000 + (long)(place * Documents * 1000), "");
            var order = isPopular ? WorkshopOrder.Popular : WorkshopOrder.Latest;
            var start = Stopwatch.GetTimestamp();
            var page = Expect(Backend.Table.Workshop.ListAsync(new DocumentsQuery(ListedType, order, PageRows, after)).Result);
            // An empty page would be answered too cheaply and would flatter the figures.
            if (page.Rows.Length == 0)
                throw new InvalidOperationException($"The page after {after} is empty.");
            if (i >= 0)
                milliseconds[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(milliseconds);
        // Of 2000 sorted times this is index 1980, so 19 are ranked above it.
        Figure.Print("workshop.page", milliseconds[Pages * 99 / 100], "ms");
        Figure.Print("workshop.page.median", milliseconds[Pages / 2], "ms");
    }

    /// <summary>
    /// The longest update from the first page to the last row, as far as it exceeds the usual one: once without and once with
    /// the drawing, which takes other cores too where there is no graphics card.
    /// </summary>
    private void MeasureStall()
    {
        // Weapons are for the run without drawing and helmets for the drawn one, so that the
        // second doesn't scroll through icons the first has already shown.
        Task.Run(() => ShareAsync(WorkshopShareType.Weapon)).Wait();
        Task.Run(() => ShareAsync(WorkshopShareType.Helmet)).Wait();
        PanelsManager.instance.RegisterPanel<ListPanel>(VEConfiguration.LayerUIPanel1);
        var list = PanelsManager.ShowUIPanel<ListPanel>().List;
        Input.PointerMoved(Vector2.Zero, Vector2.Zero);
        // This moves the list; Scroll merely runs updates and waits for the last row to appear.
        _window.EachFrame = () => Input.WheelTurned(new Vector2(0, -0.2f));
        // The first list is not measured, because its code is still being compiled.
        Scroll(list, WorkshopShareType.Map);
        Figure.Print("workshop.stall", Scroll(list, WorkshopShareType.Weapon).TotalMilliseconds, "ms");
        if (BenchWindow.Device is { } device)
        {
            Rendering.Device = device;
            _loop = CreateLoop(device);
            // Scrolled once unmeasured with the new loop, so that the code for drawing is warm
            // too.
            Scroll(list, WorkshopShareType.Map);
            Figure.Print("workshop.stall.drawn", Scroll(list, WorkshopShareType.Helmet).TotalMilliseconds, "ms");
            Rendering.Device = new NullDevice();
        }
        // The peak covers the whole process since its start, not just the scrolling. The shift
        // turns bytes into units of 1,048,576.
        Figure.Print("workshop.memory", Process.GetCurrentProcess().PeakWorkingSet64 >> 20, "MB");
    }

    /// <summary>
    /// Returns the longest update minus the median one. Updates of 2, 2, 3 and 9 ms give 9 - 3 = 6
    /// ms.
    /// </summary>
    private TimeSpan Scroll(InfiniteList list, WorkshopShareType type)
    {
        list.PrepareList<PanelWorkshopTabOnlineCell>(
            Columns, WorkshopCard.HeightFor(type, VEConfiguration.ScreenWidth / Columns),
            WorkshopManager.SearchDocuments(Columns, type, WorkshopSortType.Latest));
        var cells = list.GameObject.GetComponentsBelow<PanelWorkshopTabOnlineCell>().ToArray();
        var more = list.GameObject.GetComponentsBelow<InfiniteListMore>().Single();
        List<TimeSpan> updates = [];
        // Ends when an active cell shows index 499. Whenever the list offers its button for more,
        // it is pressed, or the list would stop short of that row.
        while (!cells.Any(cell => cell.active && cell.real_data_index >= Scrolled - 1))
        {
            updates.Add(RunUpdate());
            if (more.active)
                more.Press();
        }
        // Icons still on their way belong to the measurement. Maps are left out because FillTable
        // wrote only their rows and stored no icons.
        while (type != WorkshopShareType.Map && cells.Any(cell => cell.active && cell.GameObject.GetComponent<WorkshopCard>()!.IsWaiting))
            updates.Add(RunUpdate());
        updates.Sort();
        return updates[^1] - updates[updates.Count / 2];
    }

    /// <summary>One update, and what is left of its time for the other threads.</summary>
    private TimeSpan RunUpdate()
    {
        var start = Stopwatch.GetTimestamp();
        _loop.RunFrames();
        // Taken before the sleep, so the result counts the work alone. After 5 ms of work the
        // thread sleeps for about 11.7 ms; after a longer update than a frame, not at all.
        var taken = Stopwatch.GetElapsedTime(start);
        if (taken < _frame)
            Thread.Sleep(_frame - taken);
        return taken;
    }

    private async Task ShareAsync(WorkshopShareType type)
    {
        var random = new Random(3);
        var image = new Texture(IconSide, IconSide);
        var fourAtOnce = new ParallelOptions { MaxDegreeOfParallelism = 4 };
        await Parallel.ForEachAsync(Enumerable.Range(0, Scrolled), fourAtOnce, async (_, _) =>
        {
            byte[] icon;
            // The four parallel bodies share the image and the random numbers. Encoding stays
            // inside the lock too, since the next body paints over the pixels, whereas the uploads
            // run outside it. The figure covers the first 21,845 pixels, rows 0 to 85, and its
            // random red makes the icons differ.
            lock (image)
            {
                // A figure on a transparent background, like the icons that the editors make.
                for (var i = 0; i < IconSide * IconSide / 3; i++)
                    image.Pixels[i] = new Color32((byte)random.Next(64), (byte)(i >> 8), 99, 255);
                icon = Images.EncodePng(image);
            }
            var id = Guid.NewGuid().ToString();
            var folder = WorkshopRules.FolderOf(_session, $"{type}", id);
            // Icon and data are stored before the document is published, so that it isn't listed
            // without them.
            await PutAsync($"{folder}/{WorkshopRules.IconFile}", Records.Encode(new WorkshopBytes { bytes = icon, json = "{}" }));
            await PutAsync($"{folder}/{WorkshopRules.DataFile}", [0]);
            Expect(await Backend.Table.Workshop.ShareAsync(new DocumentPublication($"{type}", id, "A sword", "Author", 100)));
        });

        // A failed request reports its error in a property; throwing it ends the benchmark instead
        // of measuring missing icons.
        static async Task PutAsync(string key, byte[] bytes)
        {
            var request = VES3.CreatePutRequest(ObjectBucket.PlayerData, key, bytes);
            await request.Send();
            if (request.Error != null)
                throw new IOException(request.Error.Message);
        }
    }

    private sealed class ListPanel : PanelBase
    {
        /// <summary>
        /// Null until InitVEComponent has run; MeasureStall reads it after showing the panel.
        /// </summary>
        public InfiniteList List { get; private set; } = null!;

        protected override void InitVEComponent()
        {
            base.InitVEComponent();
            List = _root.CreateWidget<InfiniteList>(_depth++, _root.FullRect());
            List.InitInfiniteList("no_doc", true);
        }
    }
}
