using System.Data.Common;
using System.Threading.RateLimiting;
using Microsoft.Data.Sqlite;
using Npgsql;

namespace Quorvanel.Server;

/// <summary>
/// Runs SQL that is written as an interpolated string. The values in braces are sent as parameters, and never become part of
/// the SQL text.
/// </summary>
internal abstract class SqlRunner
{
    /// <returns>The number of changed rows.</returns>
    public Task<int> ExecuteAsync(FormattableString sql) => RunAsync(sql, command => command.ExecuteNonQueryAsync());

    public Task<List<T>> ListAsync<T>(FormattableString sql, Func<DbDataReader, T> read) => RunAsync(sql, async command =>
    {
        var rows = new List<T>();
        await using var reader = await command.ExecuteReaderAsync();
        while (await reader.ReadAsync())
            rows.Add(read(reader));
        return rows;
    });

    /// <summary>Returns the first column of the first row; null if there is none.</summary>
    public async Task<string?> TextAsync(FormattableString sql) => (await ListAsync(sql, row => row.Text(0))).FirstOrDefault();

    /// <inheritdoc cref="TextAsync"/>
    public async Task<long?> NumberAsync(FormattableString sql) =>
        (await ListAsync(sql, row => row.IsDBNull(0) ? (long?)null : row.GetInt64(0))).FirstOrDefault();

    protected abstract Task<T> RunAsync<T>(FormattableString sql, Func<DbCommand, Task<T>> run);
}

/// <summary>A SQLite or PostgreSQL database. All SQL of the server is written so that both understand it.</summary>
internal sealed class SqlDatabase : SqlRunner, IDisposable
{
    /// <summary>The name of a SQLite database in the server's folder.</summary>
    public const string FileName = "server.db";

    private readonly DbDataSource _source;

    // SQLite allows one writer at a time and makes the others poll, so they queue here instead.
    private readonly SemaphoreSlim? _turn;

    private readonly PartitionedRateLimiter<string> _alone = ConcurrencyLimit.Create(1);

    private SqlDatabase(DbDataSource source, bool isSqlite)
    {
        _source = source;
        _turn = isSqlite ? new SemaphoreSlim(1) : null;
    }

    public bool IsSqlite => _turn != null;

    public string Name => IsSqlite ? "SQLite" : "PostgreSQL";

    public static SqlDatabase Sqlite(string path)
    {
        if (!File.Exists(path))
            CreateEmpty(path);
        var source = SqliteFactory.Instance.CreateDataSource(new SqliteConnectionStringBuilder { DataSource = path }.ToString());
        using (var command = source.CreateCommand("PRAGMA journal_mode = WAL"))
            command.ExecuteNonQuery();
        return new SqlDatabase(source, isSqlite: true);
    }

    public static SqlDatabase Postgres(string connectionString)
    {
        try
        {
            // Without this, the first calls after a restart of PostgreSQL would get connections that are closed already.
            const string keepAlive = "Keepalive=1;";
            return new SqlDatabase(NpgsqlDataSource.Create(keepAlive + connectionString), isSqlite: false);
        }
        catch (ArgumentException)
        {
            throw new SettingException("Database is no connection string such as Host=...;Database=...;Username=...");
        }
    }

    /// <summary>Copies a SQLite database to a new file, as it is at this moment. Others may change it meanwhile.</summary>
    public Task CopyToAsync(string path)
    {
        CreateEmpty(path);
        return ExecuteAsync($"VACUUM INTO {path}");
    }

    /// <summary>Runs several statements in one transaction. If an exception is thrown, none of them takes effect.</summary>
    public Task<T> InTransactionAsync<T>(Func<SqlRunner, Task<T>> work) => WithConnectionAsync(async connection =>
    {
        await using var transaction = await connection.BeginTransactionAsync();
        var result = await work(new OnConnection(connection, transaction));
        await transaction.CommitAsync();
        return result;
    });

    /// <summary>
    /// Runs work that may take long. Returns false without doing so while other work of the same name runs, on any server that
    /// uses this database.
    /// </summary>
    public async Task<bool> TryAloneAsync(string name, Func<SqlRunner, Task> work)
    {
        if (!IsSqlite)
        {
            return await InTransactionAsync(async sql =>
            {
                var isAlone = await sql.TextAsync($"SELECT 'yes' WHERE pg_try_advisory_xact_lock(hashtextextended({name}, 0))") != null;
                if (isAlone)
                    await work(sql);
                return isAlone;
            });
        }
        // A SQLite database belongs to one server, and a transaction would keep all others waiting.
        using var turn = _alone.AttemptAcquire(name);
        if (turn.IsAcquired)
            await work(this);
        return turn.IsAcquired;
    }

    public void Dispose()
    {
        if (IsSqlite)
            SqliteConnection.ClearPool((SqliteConnection)_source.CreateConnection());
        _source.Dispose();
        _alone.Dispose();
    }

    private static void CreateEmpty(string path)
    {
        File.WriteAllBytes(path, []);
        // The file contains mail addresses and password hashes, so only this user may read it. SQLite copies its mode to its
        // other files.
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(path, UnixFileMode.UserRead | UnixFileMode.UserWrite);
    }

    protected override Task<T> RunAsync<T>(FormattableString sql, Func<DbCommand, Task<T>> run) =>
        WithConnectionAsync(connection => RunAsync(connection, null, sql, run));

    private static async Task<T> RunAsync<T>(
        DbConnection connection, DbTransaction? transaction, FormattableString sql, Func<DbCommand, Task<T>> run)
    {
        await using var command = connection.CreateCommand();
        command.Transaction = transaction;
        var names = new object[sql.ArgumentCount];
        for (var i = 0; i < names.Length; i++)
        {
            var value = sql.GetArgument(i);
            CallRefusedException.Unless(value is not string text || !text.Contains('\0'), "A text holds the character NUL.");
            var parameter = command.CreateParameter();
            parameter.ParameterName = $"@p{i}";
            parameter.Value = value ?? DBNull.Value;
            command.Parameters.Add(parameter);
            names[i] = parameter.ParameterName;
        }
        command.CommandText = string.Format(sql.Format, names);
        return await run(command);
    }

    private async Task<T> WithConnectionAsync<T>(Func<DbConnection, Task<T>> work)
    {
        await (_turn?.WaitAsync() ?? Task.CompletedTask);
        try
        {
            await using var connection = await _source.OpenConnectionAsync();
            return await work(connection);
        }
        finally
        {
            _turn?.Release();
        }
    }

    private sealed class OnConnection(DbConnection connection, DbTransaction transaction) : SqlRunner
    {
        protected override Task<T> RunAsync<T>(FormattableString sql, Func<DbCommand, Task<T>> run) =>
            SqlDatabase.RunAsync(connection, transaction, sql, run);
    }
}

internal static class SqlReading
{
    public static string? Text(this DbDataReader row, int column) => row.IsDBNull(column) ? null : row.GetString(column);

    /// <summary>Whether a statement failed because a value that must be unique exists already.</summary>
    public static bool IsDuplicate(this DbException problem)
    {
        const int sqliteConstraintUnique = 2067;
        return problem is SqliteException { SqliteExtendedErrorCode: sqliteConstraintUnique }
            or PostgresException { SqlState: PostgresErrorCodes.UniqueViolation };
    }
}
