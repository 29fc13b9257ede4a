using System.Data.Common;
using Microsoft.Data.Sqlite;
using Npgsql;

namespace Quorvanel.Server;

/// <summary>
/// Runs SQL that is written as an interpolated string. What stands in the braces is sent as a parameter, and never becomes
/// part of the text.
/// </summary>
internal abstract class SqlRunner
{
    /// <returns>How many rows were changed.</returns>
    public Task<int> ExecuteAsync(FormattableString sql) => RunAsync(sql, command => command.ExecuteNonQueryAsync());

    public Task<List<T>> ListAsync<T>(FormattableString sql, Func<DbDataReader, T> read) => RunAsync(sql, async command =>
    {
        var rows = new List<T>();
        await using var reader = await command.ExecuteReaderAsync();
        while (await reader.ReadAsync())
            rows.Add(read(reader));
        return rows;
    });

    /// <summary>The first column of the first row; null if there is none.</summary>
    public async Task<string?> TextAsync(FormattableString sql) => (await ListAsync(sql, row => row.Text(0))).FirstOrDefault();

    /// <inheritdoc cref="TextAsync"/>
    public async Task<long?> NumberAsync(FormattableString sql) =>
        (await ListAsync(sql, row => row.IsDBNull(0) ? (long?)null : row.GetInt64(0))).FirstOrDefault();

    protected abstract Task<T> RunAsync<T>(FormattableString sql, Func<DbCommand, Task<T>> run);
}

/// <summary>SQLite or PostgreSQL. All SQL of the server is written so that both understand it.</summary>
internal sealed class SqlDatabase : SqlRunner, IDisposable
{
    private readonly DbDataSource _source;

    // SQLite has one writer at a time, and lets the others poll for it. Here they queue instead.
    private readonly SemaphoreSlim? _turn;

    private SqlDatabase(DbDataSource source, bool isSqlite)
    {
        _source = source;
        _turn = isSqlite ? new SemaphoreSlim(1) : null;
    }

    public bool IsSqlite => _turn != null;

    public string Name => IsSqlite ? "SQLite" : "PostgreSQL";

    public static SqlDatabase Sqlite(string path)
    {
        // It holds mail addresses and the hashes of passwords. SQLite gives its other files the same mode.
        if (!File.Exists(path) && !OperatingSystem.IsWindows())
        {
            File.WriteAllBytes(path, []);
            File.SetUnixFileMode(path, UnixFileMode.UserRead | UnixFileMode.UserWrite);
        }
        var source = SqliteFactory.Instance.CreateDataSource(new SqliteConnectionStringBuilder { DataSource = path }.ToString());
        using (var command = source.CreateCommand("PRAGMA journal_mode = WAL"))
            command.ExecuteNonQuery();
        return new SqlDatabase(source, isSqlite: true);
    }

    public static SqlDatabase Postgres(string connectionString)
    {
        try
        {
            return new SqlDatabase(NpgsqlDataSource.Create(connectionString), isSqlite: false);
        }
        catch (ArgumentException)
        {
            throw new SettingException("Database is no connection string such as Host=...;Database=...;Username=...");
        }
    }

    /// <summary>All that the work does with the given runner happens, or, if it throws, none of it.</summary>
    public Task<T> InTransactionAsync<T>(Func<SqlRunner, Task<T>> work) => WithConnectionAsync(async connection =>
    {
        await using var transaction = await connection.BeginTransactionAsync();
        var result = await work(new OnConnection(connection, transaction));
        await transaction.CommitAsync();
        return result;
    });

    public void Dispose()
    {
        if (IsSqlite)
            SqliteConnection.ClearPool((SqliteConnection)_source.CreateConnection());
        _source.Dispose();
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

    /// <summary>Whether a statement failed because a value that must be unique is there already.</summary>
    public static bool IsDuplicate(this DbException problem)
    {
        const int sqliteConstraintUnique = 2067;
        return problem is SqliteException { SqliteExtendedErrorCode: sqliteConstraintUnique }
            or PostgresException { SqlState: PostgresErrorCodes.UniqueViolation };
    }
}
