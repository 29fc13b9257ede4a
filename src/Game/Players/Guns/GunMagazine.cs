namespace Quorvanel;

/// <summary>The ammunition of one gun: the rounds in its magazine, and its spare magazines.</summary>
public sealed class GunMagazine(int size, int fullLoad)
{
    /// <summary>The number of rounds of a weapon that needs none.</summary>
    public const int Endless = int.MaxValue;

    private IGunSupply? _supply;
    private int _spares;

    public int Rounds { get; private set; }

    /// <summary>Magazines that are not loaded.</summary>
    public int Spares => _supply?.Magazines ?? _spares;

    public bool IsFull => Rounds >= size;

    /// <summary>Whether the player carries as many magazines as the gun comes with.</summary>
    public bool IsFullySupplied => Spares >= fullLoad - 1;

    public int AllRounds => Rounds + Spares * size;

    /// <param name="supply">Keeps the ammunition, in a game in which it is found and carried; else null.</param>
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

/// <summary>Where a game in which ammunition is found and carried keeps that of one gun.</summary>
public interface IGunSupply
{
    int Magazines { get; }

    void ChangeMagazines(int change);

    /// <summary>Remembers what is left in the magazine, for when the gun is dropped or put away.</summary>
    void KeepRounds(int rounds);
}
