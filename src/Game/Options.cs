using System.Globalization;
using Qel.Server;

namespace Qel.Game;

/// <summary>What the command line asks for.</summary>
internal sealed record Options
{
    public const string Help = """
        --gallery        everything that the game is made of, page by page
        --page NAME      begin with this page
        --quality LEVEL  graphics: 0 lightest, 1 normal, 2 highest
        --height N       of the picture, which is 1280 wide, for windows of other shapes
        --frames N       run so many frames as fast as possible, then print their times and leave
        --shot FILE      write the last frame as a picture (PNG)
        --every N        and one more every N frames, numbered
        --sheet FILE     or write all pages and their windows as one picture, then leave
        --input FILE     play back pointer and key events
        --serve PORT     run only the server, without a window
        --service STATE  how it receives its players: open, maintenance, updateneeded or ended
        --people         nobody gets the computer to fight against, however long it takes
        --days N         its clock is so many days ahead
        --seasonleft N   or so far that the league's season ends in so many minutes
        --tutorial       new players begin with the tutorial
        --gifts          and get rich by it; a full present box waits for them too
        --packs          players have packs when they come in, two of them ready, and three wins
        --missions N     they have reached some goals, and their sheet of missions is on this day
        --league N       players are in this league when they come in, from 1 to 16
        --points N       or have so many points in it
        --seasonend      and a season has ended meanwhile
        --online         go from home straight into a league battle over the server
        --watch          or look at one that others fight
        --replay         or at the last one that can be seen again
        --training       or into a battle alone, after a look at decks and live battles
        --server ADDRESS play on another server
        --trust FILE     which one of the certificates in this file must vouch for
        --publish FOLDER write all content as bundles, as a content server gives them out
        --battles N      let a random player fight so many battles as fast as possible, then tell how it went; with
                         --online over the server, at the usual pace
        --seed N         other cards and moves for it
        --record FOLDER  write what its battles sound like: music, effects and voices apart
        """;

    public bool IsGallery { get; private set; }

    public string? Page { get; private set; }

    public int? Quality { get; private set; }

    public int? Height { get; private set; }

    public int Frames { get; private set; }

    public string? Shot { get; private set; }

    public int Every { get; private set; }

    public string? Sheet { get; private set; }

    public int Battles { get; private set; }

    /// <summary>They begin at once and need no server.</summary>
    public bool HasBattlesAlone => Battles > 0 && Errand is null;

    public int Seed { get; private set; }

    public string? Record { get; private set; }

    public string? Input { get; private set; }

    public string? Publish { get; private set; }

    public int? Serve { get; private set; }

    public ServiceState Service { get; private set; }

    public bool IsForPeople { get; private set; }

    public int Days { get; private set; }

    public int? SeasonLeft { get; private set; }

    public bool HasTutorial { get; private set; }

    public bool HasGifts { get; private set; }

    public bool HasPacks { get; private set; }

    public int? League { get; private set; }

    public int? Points { get; private set; }

    public int? SheetDay { get; private set; }

    public bool EndsSeason { get; private set; }

    public Errand? Errand { get; private set; }

    public Uri? Server { get; private set; }

    public string? Trust { get; private set; }

    /// <summary>An invitation or the like, by which the system has started the game.</summary>
    public string? Link { get; private set; }

    /// <summary>Null where something can't be understood.</summary>
    public static Options? Parse(IReadOnlyList<string> words)
    {
        var options = new Options();
        for (var i = 0; i < words.Count; i++)
        {
            if (options.TakeAlone(words[i]))
                continue;
            if (words[i].Contains("://", StringComparison.Ordinal))
                options.Link = words[i];
            else if (i + 1 == words.Count || !options.Take(words[i], words[++i]))
                return null;
        }

        return options;
    }

    private bool TakeAlone(string name) => name switch
    {
        "--gallery" => IsGallery = true,
        "--tutorial" => HasTutorial = true,
        "--gifts" => HasGifts = true,
        "--packs" => HasPacks = true,
        "--seasonend" => EndsSeason = true,
        "--people" => IsForPeople = true,
        "--online" => (Errand = Game.Errand.Fight) is not null,
        "--watch" => (Errand = Game.Errand.Watch) is not null,
        "--replay" => (Errand = Game.Errand.Replay) is not null,
        "--training" => (Errand = Game.Errand.Train) is not null,
        _ => false,
    };

    private bool Take(string name, string value) =>
        (int.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out var number) && TakeNumber(name, number)) || TakeText(name, value);

    private bool TakeNumber(string name, int number)
    {
        switch (name)
        {
            case "--quality" when number <= 2:
                Quality = number;
                return true;
            case "--height" when number > 0:
                Height = number;
                return true;
            case "--frames":
                Frames = number;
                return true;
            case "--every" when number > 0:
                Every = number;
                return true;
            case "--battles" when number > 0:
                Battles = number;
                return true;
            case "--seed":
                Seed = number;
                return true;
            case "--serve" when number <= ushort.MaxValue:
                Serve = number;
                return true;
            case "--days":
                Days = number;
                return true;
            case "--seasonleft":
                SeasonLeft = number;
                return true;
            case "--missions" when number > 0:
                SheetDay = number;
                return true;
            case "--league" when number > 0:
                League = number;
                return true;
            case "--points":
                Points = number;
                return true;
            default:
                return false;
        }
    }

    private bool TakeText(string name, string value)
    {
        switch (name)
        {
            case "--page":
                Page = value;
                return IsGallery = true;
            case "--shot":
                Shot = value;
                return true;
            case "--sheet":
                Sheet = value;
                return IsGallery = true;
            case "--input":
                Input = value;
                return true;
            case "--service":
                Service = Enum.GetValues<ServiceState>().FirstOrDefault(state => IsCalled(state, value));
                return IsCalled(Service, value);
            case "--server":
                Server = Uri.TryCreate(value.TrimEnd('/') + "/", UriKind.Absolute, out var address) ? address : null;
                return Server is { Scheme: "https" };
            case "--trust":
                Trust = value;
                return true;
            case "--record":
                Record = value;
                return true;
            case "--publish":
                Publish = value;
                return true;
            default:
                return false;
        }
    }

    private static bool IsCalled(ServiceState state, string name) => name.Equals(state.ToString(), StringComparison.OrdinalIgnoreCase);
}
