using Npgsql;

namespace Quorvanel.Server.Tests;

/// <summary>
/// The PostgreSQL database and the S3 store that <c>./test --engines</c> has started. Without them the server's defaults are
/// tested.
/// </summary>
internal static class Engines
{
    private static readonly string? _postgres = Environment.GetEnvironmentVariable("TEST_POSTGRES");

    public static bool AreThere => _postgres != null;

    /// <summary>Returns the options that give a server its own database and bucket; none without the engines.</summary>
    public static string[] NewStorage()
    {
        if (!AreThere)
            return [];
        var name = $"test{Guid.NewGuid():N}";
        using (var source = NpgsqlDataSource.Create(_postgres!))
        using (var command = source.CreateCommand($"CREATE SCHEMA {name}"))
            command.ExecuteNonQuery();
        return
        [
            $"--Database={_postgres};Search Path={name};Maximum Pool Size=10",
            $"--S3:Bucket={name}",
            $"--S3:Address={Environment.GetEnvironmentVariable("TEST_S3_ADDRESS")}",
            $"--S3:AccessKey={Environment.GetEnvironmentVariable("TEST_S3_ACCESS_KEY")}",
            $"--S3:SecretKey={Environment.GetEnvironmentVariable("TEST_S3_SECRET_KEY")}",
        ];
    }
}

/// <summary>A test that only runs with <c>./test --engines</c>.</summary>
internal sealed class EnginesFactAttribute : FactAttribute
{
    public EnginesFactAttribute() => Skip = Engines.AreThere ? null : "It needs ./test --engines.";
}
