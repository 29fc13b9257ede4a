/*
 * Lays out a paved square around a board of 64 by 64 cells that carries a chess position in giant
 * pieces. Plan holds Build as a delegate, and Build works from the ground up: land, board, palaces
 * and arch, then the corner features, then clutter and the enclosure. Palace, Arch, Pavilion and
 * BookMarket receive a Site already moved, and where needed turned, to their place, so their
 * numbers are local to it. No state changes between calls; the shared constants and _board tie
 * paving, pieces and lamps together.
 */
using static Quorvanel.Content.Blocks;
using static Quorvanel.Content.Piece;

namespace Quorvanel.Content;

/// <summary>A square paved as a chessboard, with giant chess pieces on it, between palaces and a triumphal arch.</summary>
internal static class SqureMap
{
    private const int Ground = 2, Feet = Ground + 1, Middle = 68, Field = 8;

    /// <summary>
    /// Static initialisers run from top to bottom, so the fields below are still unset when this
    /// one is made. Build is therefore only passed on here and must not run before they are filled.
    /// The start lies on file 4, rank 0 of the board (x 68 - 36 = 32, z 37 - 34 = 3), a field that
    /// _game leaves empty.
    /// </summary>
    public static readonly MapPlan Plan = new(MapLayouts.Named("Squre"), Build)
    {
        Decor = Decor.Tree(PolishedGranite, BirchLeaves, Throne),
        Start = (new(Middle + 0.5f, Feet, 37.5f), new(-13, 0)),
        IconView = (new(72, 34, 6), new(68, 7, 68)),
    };

    /// <summary>
    /// Both ends count as inside, so each side is 99 - 36 + 1 = 64 cells, which is eight fields of
    /// Field cells. A change to Field needs a new plot here.
    /// </summary>
    private static readonly Plot _board = (36, 34, 99, 97);

    /// <summary>
    /// The first number is separate from the count of radii after it: the rook has 11 and seven
    /// radii. The widest radius, 3.9 at the king's foot, stays below half a field, so neighbouring
    /// pieces do not touch.
    /// </summary>
    private static readonly Lathe
        _pawn = new(8, 2.9f, 2.3f, 1.2f, 1.2f, 2.3f, 1.2f, 1.9f, 1.9f, 1),
        _bishop = new(14, 3.4f, 2.5f, 1.5f, 1.2f, 1.2f, 2.5f, 1.5f, 2.4f, 1.9f, 0.5f),
        _rook = new(11, 3.4f, 2.9f, 2.3f, 2.3f, 2.3f, 3.4f, 3.4f),
        _king = new(18, 3.9f, 3, 2.3f, 1.5f, 1.5f, 1.5f, 3, 1.9f, 2.6f, 3.3f);

    /// <summary>The chess pieces on the board, seen from the front. Capital letters are white pieces.</summary>
    private static readonly string[] _game =
        ["r......r", "pp...p.p", "..n.....", ".......b", "..K..k..", ".N....P.", "P.....BP", "R......."];

    private static readonly HouseStyle _style = new(Terracotta.Pink, Quartz)
    {
        Bay = 5, Height = 4, HasPosts = true, Windows = WindowShape.Tall, Sill = QuartzStairs, Roofing = BlockSet.NetherBrick,
        SlopeCells = 4, Floor = Mix.Checker(Quartz, PolishedAndesite),
        Ceiling = Mix.Checker(Plaster.White, Plaster.LightGray, 2), InnerWall = Mix.Panelled(PolishedGranite, Quartz),
        Joinery = BlockSet.DarkOak, Door = DarkOakDoor, HasPaintings = true,
    };

    private static readonly Piece
        _chessTable = Row(PlainChair.Facing(Right), Glazed.Black, PlainChair.Facing(Left)),
        _bust = Row(ChiseledStoneBricks).Under(BoneBlock),
        _smallMen = Row(Quartz, CoalBlock).Under(DioriteWall, NetherBrickFence);

    /// <summary>
    /// These use _chessTable, _bust and _smallMen, so they have to stay below them: initialisers
    /// run in textual order, and moved up they would pick up unset pieces.
    /// </summary>
    private static readonly Furnishing
        _club = Furnishings.Cafe with { Middle = [_chessTable], Walls = [Pieces.Bookcase, _smallMen, Pieces.Showcase] },
        _museum = new()
        {
            Middle = [_bust, Pieces.Treasure, Pieces.Globe, Pieces.Ores], Walls = [_bust, Pieces.Vase, ChiseledSandstone],
        };

    private static void Build(Site site)
    {
        // The offset of 2 in x makes a sandstone line run along x = 68, the Middle column, since
        // 68 % 6 is 2.
        site.Land((_, _) => Ground, new Mix((x, _, z) => x % 6 == 2 || z % 6 == 0 ? Sandstone : PolishedGranite), Stone);
        site.Neighbours(Ground, BlockSet.Quartz, Terracotta.White, Terracotta.Orange, EndBricks, Terracotta.LightBlue);
        Chessboard(site);
        // Both palaces stand nine cells from the board, 36 - 27 on this side and 108 - 99 on the
        // other, and are turned opposite ways.
        Palace(site.At(27, Ground, _board.MiddleZ, Left), Terracotta.Pink,
            "##tkkwhWooo## hhhhhhhhhhhhh qqiiccccnnjjj", "##bbBBhbbBB## hhhhhhhhhhhhh llyyy___ddlll");
        Palace(site.At(108, Ground, _board.MiddleZ, Right), Terracotta.Cyan,
            "##ggtthwyyy## eeeeeeheeeeee eeeeeeheeeeee", "##yyyyhoorr## EEEEEhhhEEEEE EEEEE___EEEEE");
        Arch(site.At(Middle, Ground, 108));
        // The second pass runs the same numbers through a mirrored site, so each feature is
        // written once, for the low-x side. A change to one of them shows on both sides.
        foreach (var half in new[] { site, site.Mirrored(site.Whole.X2) })
        {
            Pavilion(half.At(16, Ground, 110));
            Parterre(half, (10, 9, 52, 26));
            BookMarket(half.At(10, Feet, 101));
        }
        site.ScatterOutside(_board, Ground, 36, _smallMen, Quartz, CoalBlock);
        site.ScatterOutside(site.Whole.Grown(-5), Ground, 190, [_chessTable, _bust, Pieces.CafeTable, .. Pieces.ParkClutter]);
        site.Enclose(site.Whole);
    }

    private static void Chessboard(Site site)
    {
        // The red floor is two cells wider than the board on each side and goes down first. The
        // board then covers its middle and leaves a frame; in the reverse order the chequers would
        // be buried.
        site.Floor(_board.Grown(2), Ground, RedNetherBricks);
        var board = site.At(_board.X1, Ground, _board.Z1);
        // The checker size is Field, so one colour patch matches the field on which a piece is
        // centred.
        board.Floor((0, 0, 8 * Field - 1, 8 * Field - 1), 0, Mix.Checker(Plaster.Gray, Quartz, Field));
        foreach (var (file, rank) in new Plot(0, 0, 7, 7).Cells)
        {
            // The first string is the far row, hence 7 - rank. The R in the last string has rank 0
            // and file 0, so it stands at local (4, 4), which is x 40, z 38 on the map.
            var letter = _game[7 - rank][file];
            var field = board.At(file * Field + Field / 2, 1, rank * Field + Field / 2);
            Chessman(field, char.ToLowerInvariant(letter), isWhite: char.IsUpper(letter));
        }
        foreach (var (x, z) in _board.Grown(2).Cells.Where(cell => _board.DistanceTo(cell.X, cell.Z) == 2))
        {
            // On one edge either x or z is fixed, so the test gives a lamp every 16 cells: along z
            // = 32 they stand at x 48, 64, 80 and 96.
            if ((x + z) % 16 == 0)
                site.StreetLamp(x, Feet, z);
        }
    }

    /// <summary>
    /// Builds one piece around the site's origin. The kind has to be lower case, as colour comes in
    /// separately; a character without a case, such as the dot of an empty field, builds nothing.
    /// </summary>
    private static void Chessman(Site site, char kind, bool isWhite)
    {
        const string Horse = "..w.w.. .wwwww. wwwwtww wwwwwww ww.wwww ...wwww ..wwwww .wwwww. .wwwww. wwwwwww";
        var (body, band) = isWhite ? (Plaster.White, GoldBlock) : (Plaster.Black, Terracotta.Orange);
        // Bands around foot and neck keep the outlines apart where pieces stand in front of each other.
        var stone = new Mix((_, y, _) => y is 2 or 6 or 11 ? band : body);
        switch (kind)
        {
            case 'p':
                _pawn.Build(site, stone);
                break;
            case 'b':
                _bishop.Build(site, stone);
                break;
            case 'r':
                _rook.Build(site, stone);
                // The checker with air leaves gaps in the ring just above the body, which gives
                // the tower its battlements.
                site.Ring(0, 0, _rook.Height + 1, _rook.Height + 1, 3.4f, Mix.Checker(body, Cell.Air, 2));
                break;
            case 'n':
                // A knight is not round, so it is drawn as a flat figure on a turned foot. The
                // foot fills heights 0 and 1 and the figure starts at 2. Black swaps only the
                // letter w, so the t cell keeps its colour on both sides.
                site.Disc(0, 0, 0, 1, 3.4f, stone).At(0, 2, -1).Figure(isWhite ? Horse : Horse.Replace('w', 'k'), 3, Plaster);
                break;
            case 'k':
                _king.Build(site, stone);
                site.At(0, _king.Height + 1, 0).Column(0, 0, 0, 4, GoldBlock).Fill(-1, 3, 0, 1, 3, 0, GoldBlock);
                break;
        }
    }

    /// <summary>
    /// The plans are 13 bays wide, counted from 0, so bay 6 is the centre and entrances 1, 3, 9 and
    /// 11 mirror each other about it. Both furnishing letters are bound for either palace, though
    /// one plan uses only c and the other only e.
    /// </summary>
    private static void Palace(Site site, MapBlock paint, params string[] storeys)
    {
        new House(_style with { Wall = paint }, storeys).With('c', _club).With('e', _museum)
            .Entrance(Backward, 1, 3, 6, 9, 11).Entrance(Forward, 6).Entrance(Left, 1).Entrance(Right, 1).BuildCentred(site);
        // The drum starts on top of two storeys, the number both callers pass. A palace with a
        // third storey would need a higher start.
        var drum = 2 * _style.StoreyHeight;
        site.Disc(0, 10, drum, drum + 7, 4.9f, QuartzPillar).Dome(0, drum + 8, 10, 5.4f, 6, GoldBlock);
    }

    /// <summary>Builds the triumphal arch. Its legs contain the stairs to a gallery above the gate.</summary>
    private static void Arch(Site site)
    {
        var style = _style with
        {
            Wall = SmoothSandstone,
            Trim = ChiseledSandstone,
            HasPosts = false,
            RoofShape = RoofShape.Battlements,
            Roofing = BlockSet.Sandstone,
            Windows = WindowShape.Small,
            Sill = SandstoneStairs,
        };
        const string Legs = "##...## ee...ee ee...ee";
        new House(style, Legs, Legs, Legs, "##eee## eeeeeee eeeeeee").With('e', _museum)
            .Entrance(Backward, 0, 6).BuildCentred(site);
        // The block spans the gap between the legs, and the vault comes after it so that the fill
        // does not close the archway. The vault's depth of 16 matches z 0 to 15.
        site.Fill(-6, 11, 0, 7, 17, 15, SmoothSandstone).At(0, 10, 0).Vault(7.4f, 7.4f, 16, ChiseledQuartz);
        site.At(0, 4 * style.StoreyHeight + 1, 5)
            .Figure("y....y....y yy..yyy..yy yyy.yyy.yyy yyyyyyyyyyy yyRyyByyRyy yyyyyyyyyyy", 5, Plaster);
    }

    private static void Pavilion(Site site) =>
        new House(_style with { Wall = EndBricks }, "##tkk cccff cccff", "##whh llhbb ll___").With('c', _club)
            .Entrance(Backward, 1, 3).Entrance(Right, 1).Build(site);

    private static void BookMarket(Site site)
    {
        // Four stalls at steps of nine start at local x 0, 9, 18 and 27. The index also picks the
        // stall's variant.
        foreach (var (index, cloth) in new[] { Wool.Red, Wool.Black, Wool.Green, Wool.Blue }.Index())
            site.At(index * 9, 0, 1).Stall(cloth, index).Fill(1, 0, 0, 3, 0, 0, Bookshelf);
    }

    private static void Parterre(Site site, Plot bed)
    {
        // The checker with air breaks the hedge into stretches of five cells, so the bed can be
        // entered.
        site.Floor(bed, Ground, Grass).Walls(bed, Feet, Feet, Mix.Checker(OakLeaves, Cell.Air, 5));
        site.At(bed.MiddleX, Feet, bed.MiddleZ).Fountain(5.4f, BlockSet.Quartz);
        foreach (var (x, z) in bed.Grown(-4).Corners)
            site.SlimTree(x, Feet, z, 10, 2, OakWood, SpruceLeaves);
        // Plant takes a single block for a cell, so the flower mix is asked for its block at each
        // position along this inner ring.
        foreach (var (x, z) in bed.Cells.Where(cell => bed.DepthOf(cell.X, cell.Z) == 2))
            site.Plant(x, Feet, z, Landscape.Flowers.At(x, 0, z));
    }
}
