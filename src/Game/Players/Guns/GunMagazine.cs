namespace Quorvanel;

/// <summary>The ammunition of a gun: the rounds in its magazine, and the spare magazines.</summary>
public sealed class GunMagazine(int size, int fullLoad)
{
    /// <summary>The number of rounds of a weapon that needs no ammunition.</summary>
    public const int Endless = int.MaxValue;

    private IGunSupply? _supply;
    private int _spares;

    public int Rounds { get; private set; }

    /// <summary>The number of spare magazines.</summary>
    public int Spares => _supply?.Magazines ?? _spares;

    public bool IsFull => Rounds >= size;

    /// <summary>Whether the player has as many magazines as a new gun.</summary>
    public bool IsFullySupplied => Spares >= fullLoad - 1;

    public int AllRounds => Rounds + Spares * size;

    /// <param name="supply">The store of ammunition in games in which players collect it; otherwise null.</param>
    public void Load(int rounds, int spares, IGunSupply? supply = null)
    {
        _supply = supply;
        _spares = spares;
        SetRounds(rounds);
    }

    public void SetRounds(int rounds)
    {
        Rounds = rounds;
        _supply?.KeepRounds(rounds);
    }

    public void Fill() => SetRounds(size);

    public void TakeRound() => SetRounds(Math.Max(Rounds - 1, 0));

    public void TakeSpare() => ChangeSpares(-1);

    public void ReturnSpare() => ChangeSpares(1);

    public void Resupply() => _spares = fullLoad;

    private void ChangeSpares(int change)
    {
        if (_supply == null)
            _spares += change;
        else
            _supply.ChangeMagazines(change);
    }
}

/// <summary>Stores the ammunition of a gun in games in which players collect it.</summary>
public interface IGunSupply
{
    int Magazines { get; }

    void ChangeMagazines(int change);

    /// <summary>Stores the number of rounds in the magazine when the gun is dropped or put away.</summary>
    void KeepRounds(int rounds);
}
