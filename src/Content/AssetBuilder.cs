using System.Collections.Concurrent;

namespace Quorvanel.Content;

/// <summary>
/// Makes the products whose sources changed, on all cores. For each product it stores a mark: the fingerprint of its sources
/// and the names of the files it wrote. The fingerprint is empty while the product is being made.
/// </summary>
/// <param name="sources">The folder in which the products' sources lie.</param>
/// <param name="libraries">The folders of other projects whose code the products use.</param>
internal sealed class AssetBuilder(string sources, string assets, params string[] libraries)
{
    private readonly string _marks = Path.Combine(assets, ".made");
    private readonly ConcurrentBag<string> _problems = [];
    private readonly ConcurrentBag<string> _dropped = [];

    public IReadOnlyCollection<string> Problems => _problems;

    /// <summary>Makes the products that are out of date, and returns their number.</summary>
    public int Make(IReadOnlyList<Product> products)
    {
        Directory.CreateDirectory(_marks);
        using var turn = AcquireLock();
        RemoveObsolete(products);
        var graph = new SourceGraph([sources, .. libraries]);
        var fingerprints = products.ToDictionary(
            product => product, product => graph.Fingerprint(product.Sources.Select(name => Path.Combine(sources, name))));
        var stale = products.Where(product => !IsMade(product, fingerprints[product])).ToList();
        var inOrder = Partitioner.Create(stale, EnumerablePartitionerOptions.NoBuffering);
        var made = 0;
        Parallel.ForEach(inOrder, product =>
        {
            if (Make(product, fingerprints[product]))
                Interlocked.Increment(ref made);
        });
        // Files are deleted last, because another product may write a file that this one no longer does.
        Delete(_dropped.Except(products.SelectMany(product => FilesOf(MarkOf(product.Name)))));
        _dropped.Clear();
        foreach (var (file, count) in products.SelectMany(product => FilesOf(MarkOf(product.Name))).CountBy(file => file))
        {
            if (count > 1)
                _problems.Add($"{file} is written by {count} products, so any of them may win");
        }
        return made;
    }

    /// <summary>Waits while another build makes assets. It finds everything made then.</summary>
    private FileStream AcquireLock()
    {
        const int PauseMilliseconds = 100, Attempts = 3000;
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                return new FileStream(Path.Combine(assets, ".making"), FileMode.Create, FileAccess.Write, FileShare.None);
            }
            catch (IOException) when (attempt < Attempts)
            {
                Thread.Sleep(PauseMilliseconds);
            }
        }
    }

    private bool Make(Product product, string fingerprint)
    {
        var before = FilesOf(MarkOf(product.Name));
        var folder = new AssetFolder(assets);
        Mark(product, "", before);
        try
        {
            product.Make(folder);
        }
        catch (Exception problem)
        {
            foreach (var line in problem.Message.Split('\n'))
                _problems.Add($"{product.Name}: {line}");
            return false;
        }
        foreach (var file in before.Except(folder.Written))
            _dropped.Add(file);
        Mark(product, fingerprint, folder.Written);
        return true;
    }

    private void Mark(Product product, string fingerprint, IEnumerable<string> files) =>
        File.WriteAllLines(MarkOf(product.Name), [fingerprint, .. files]);

    private string MarkOf(string name) => Path.Combine(_marks, name);

    private bool IsMade(Product product, string fingerprint)
    {
        var mark = MarkOf(product.Name);
        return File.Exists(mark)
            && File.ReadLines(mark).FirstOrDefault() == fingerprint
            && FilesOf(mark).All(file => File.Exists(Path.Combine(assets, file)));
    }

    private static string[] FilesOf(string mark) => File.Exists(mark) ? [.. File.ReadLines(mark).Skip(1)] : [];

    private void RemoveObsolete(IReadOnlyList<Product> products)
    {
        var known = products.Select(product => product.Name).ToHashSet();
        foreach (var mark in Directory.GetFiles(_marks).Where(mark => !known.Contains(Path.GetFileName(mark))))
        {
            Delete(FilesOf(mark));
            File.Delete(mark);
        }
    }

    private void Delete(IEnumerable<string> files)
    {
        foreach (var file in files)
            File.Delete(Path.Combine(assets, file));
    }
}
