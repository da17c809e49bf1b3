/*
 * Declares the words that the command line understands and turns a parsed line into decisions for
 * the rest of the program. The static fields make their options through Flag, Number, Text and
 * Add, which register them on one shared root command, so the order of the fields matters:
 * initializers run from top to bottom. Read parses the words, running the validators on the way,
 * and returns either an action (help or an error) or values to be read. The extension properties
 * combine several options into one answer, so that callers needn't know which option implies
 * which.
 */
using System.CommandLine;
using System.CommandLine.Invocation;
using System.CommandLine.Parsing;
using System.Globalization;
using Qel.Server;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Game;

/// <summary>What the command line can ask for. Each option stands here alone; who needs it reads it from the line that was given.</summary>
internal static class Options
{
    /// <summary>
    /// Has to stay above the options: their initializers call Add, which uses this field, and it
    /// would still be null if it stood below them.
    /// </summary>
    private static readonly RootCommand _line = new("Zuv, an online battle game. Players need none of this.");

    public static readonly Option<bool> Gallery = Flag("--gallery", "everything that the game is made of, page by page");
    public static readonly Option<string?> Page = Text("--page", "NAME", "begin with this page of it");
    public static readonly Option<string?> Sheet =
        Text("--sheet", "FILE", "or write all its pages and windows as one picture (PNG), and leave");
    public static readonly Option<bool> Debug = Flag("--debug", "tools for those who work on the game, in it or in the gallery: F2 opens their menu");
    public static readonly Option<int?> Quality = Number("--quality", "graphics: 0 lightest, 1 normal, 2 highest", most: 2);
    public static readonly Option<int?> Height =
        Number("--height", "of the picture, which is 1280 wide, for windows of other shapes", least: 1);
    public static readonly Option<int?> Frames =
        Number("--frames", "run so many as fast as possible, unseen, then print their times and leave", least: 1);
    public static readonly Option<string?> Shot = Text("--shot", "FILE", "write the last frame as a picture (PNG)");
    public static readonly Option<int?> Every = Number("--every", "and one more every N frames, numbered", least: 1);
    public static readonly Option<string?> Input = Text("--input", "FILE", "play back pointer and key events");

    public static readonly Option<int?> Serve = Number("--serve", "run only the server, on this port", most: ushort.MaxValue);
    /// <summary>
    /// Its type can't be null, so a line without it gives the enum's default value, where the
    /// numbers and texts give null.
    /// </summary>
    public static readonly Option<ServiceState> Service = Add(new Option<ServiceState>("--service")
    {
        Description = "how it receives its players",
    });
    public static readonly Option<bool> People = Flag("--people", "nobody gets the computer to fight against, however long it takes");
    public static readonly Option<int?> Days = Number("--days", "its clock is so many days ahead");
    public static readonly Option<int?> SeasonLeft = Number("--seasonleft", "or so far that the league's season ends in so many minutes");
    public static readonly Option<int?> RivalDay = Number(
        "--rivalday",
        "or so far that it is this day of the rivals' two weeks: they enter on 1, fight from 2 to 6, see the result on 7 and 14; between is the tri-arena, from 9 on",
        least: 1, most: 14);
    /// <summary>
    /// Giving this makes IsForBeginners true whatever else is on the line, even --gallery or
    /// --league. The upper limit follows the enum, as OwnServer casts the number to TutorialStep.
    /// </summary>
    public static readonly Option<int?> Step = Number(
        "--step",
        "new players begin so far into the tutorial: 7 is before the first battle, 11 after it, 1024 before the lessons",
        least: 1, most: (int)TutorialStep.Complete);
    /// <summary>
    /// Works by standing in _forGrown, where being given is enough to make IsForBeginners false,
    /// unless --step is there too.
    /// </summary>
    public static readonly Option<bool> Grown = Flag("--grown", "all players have it and its lessons behind them, as with each option from here to --training");
    public static readonly Option<bool> Gifts = Flag("--gifts", "and get rich by it; a full present box waits for them too");
    public static readonly Option<bool> Packs = Flag("--packs", "players have packs when they come in, two of them ready, and three wins");
    public static readonly Option<int?> Missions =
        Number("--missions", "they have reached some goals, and their sheet of missions is on this day", least: 1);
    public static readonly Option<int?> League = Number("--league", "players are in this league when they come in, from 1 to 16", least: 1);
    public static readonly Option<int?> Points = Number("--points", "or have so many points in it");
    public static readonly Option<bool> Team = Flag("--team", "they are all in one team, with two computers");
    public static readonly Option<bool> Pot = Flag("--pot", "and its craft machine has filled a pot for them");
    public static readonly Option<int?> Trophies =
        Number("--trophies", "the same, and each brings it so many points for trophies and has just done a mission for it");
    public static readonly Option<bool> SeasonEnd = Flag("--seasonend", "and a season has ended meanwhile");

    /// <summary>
    /// Must come before _forGrown, which copies its keys. The flags have no fields of their own, so
    /// the Errand property finds them by going through this table. It makes each value nullable
    /// before it takes the first: with none of the flags given the answer is then null, not the
    /// enum's zero value.
    /// </summary>
    private static readonly Dictionary<Option<bool>, Errand> _errands = new()
    {
        [Flag("--online", "go from home straight into a league battle over the server")] = Game.Errand.Fight,
        [Flag("--watch", "or look at one that others fight")] = Game.Errand.Watch,
        [Flag("--replay", "or at the last one that can be seen again")] = Game.Errand.Replay,
        [Flag("--training", "or into a battle alone, after a look at decks and live battles")] = Game.Errand.Train,
    };

    public static readonly Option<string?> Server = Text(
        "--server", "ADDRESS", "play on another server",
        address => Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme == Uri.UriSchemeHttps
            ? null
            : "The address of a server begins with https://.");

    /// <summary>
    /// The file is read while the line is parsed. A missing or unreadable one gets the same answer
    /// as one without certificates, since HasCertificate returns false for both.
    /// </summary>
    public static readonly Option<string?> Trust = Text(
        "--trust", "FILE", "which one of the certificates in this file must vouch for",
        file => OwnServer.HasCertificate(file) ? null : $"{file} holds no certificate, so nothing could vouch for the server.");

    public static readonly Option<string?> Publish =
        Text("--publish", "FOLDER", "write all content as bundles, as a content server gives them out");
    public static readonly Option<int?> Battles = Number(
        "--battles", "let a random player fight so many, unseen and as fast as possible, then tell how it went; over the server at the usual pace", least: 1);

    public static readonly Option<Manner?> Beginner = Add(new Option<Manner?>("--beginner")
    {
        Description = "let a new player go through the tutorial, unseen and as fast as possible, then tell how long it took him",
    });

    /// <summary>
    /// Enum.TryParse takes any number that fits the enum's type, defined or not, so IsDefined has
    /// to refuse those that name no battle. INVALID gets a test of its own.
    /// </summary>
    public static readonly Option<int?> Lesson = Add(
        new Option<int?>("--lesson") { HelpName = "N", Description = "go straight into a scripted battle: 2 is the first one, 101 to 110 are the lessons" },
        word => Enum.TryParse<MstBtltutInitparamEnum>(word, out var battle)
            && battle != MstBtltutInitparamEnum.INVALID
            && Enum.IsDefined(battle)
            ? null
            : $"There is no scripted battle {word}.");

    public static readonly Option<int?> Seed = Number("--seed", "other cards and moves for it");
    public static readonly Option<string?> Record =
        Text("--record", "FOLDER", "write what its battles sound like: music, effects and voices apart");

    /// <summary>Who asks for one of these has no time to learn the game first.</summary>
    private static readonly Option[] _forGrown =
    [
        Grown, Gifts, Packs, Missions, League, Points, Team, Pot, Trophies, SeasonEnd, .. _errands.Keys, Battles,
    ];

    /// <summary>An invitation or the like, by which the system has started the game.</summary>
    public static readonly Argument<string?> Link = AddLink();

    /// <summary>
    /// If the line then has an action, it asks for help or can't be understood:
    /// the action says so, and there is no game.
    /// </summary>
    public static ParseResult Read(string[] words)
    {
        // Bad words don't throw here. What the validators find becomes an error in the result,
        // whose action Program invokes in place of the game.
        var line = _line.Parse(words);
        if (line.Action is ParseErrorAction refusal)
            refusal.ShowHelp = false; // it would push the reason off the screen
        return line;
    }

    /// <summary>
    /// Each answer is worked out anew from the line. With --battles 5 alone, HasBattlesAlone,
    /// IsAlone, NeedsAll and IsUnseen are true and IsForBeginners is false. With --online added,
    /// Errand is Fight, so the first three turn false while IsUnseen stays true. IsForBeginners
    /// passes over implicit results, because the parser also makes results for options that weren't
    /// given but have a default value.
    /// </summary>
    extension(ParseResult options)
    {
        /// <summary>New players begin with the tutorial.</summary>
        public bool IsForBeginners => options.GetValue(Step) is not null
            || !(options.HasGallery || _forGrown.Any(option => options.GetResult(option) is { Implicit: false }));

        // A page or a sheet asks for the gallery by itself, without --gallery.
        public bool HasGallery => options.GetValue(Gallery) || options.GetValue(Page) is not null || options.GetValue(Sheet) is not null;

        /// <summary>What to do on the server as soon as the player stands at home.</summary>
        public Errand? Errand => _errands.Where(each => options.GetValue(each.Key)).Select(each => (Errand?)each.Value).FirstOrDefault();

        /// <summary>They pass as fast as possible.</summary>
        public bool HasBattlesAlone => options.GetValue(Battles) is not null && options.Errand is null;

        /// <summary>Battles begin at once and need no server.</summary>
        public bool IsAlone => options.HasBattlesAlone || options.GetValue(Lesson) is not null;

        /// <summary>All content has to be there from the start.</summary>
        public bool NeedsAll => options.HasGallery || options.IsAlone || options.GetValue(Publish) is not null;

        /// <summary>Measurements, pictures and files need nobody to look on, and end by themselves.</summary>
        public bool IsUnseen =>
            options.GetValue(Frames) is not null
                || options.GetValue(Battles) is not null
                || options.GetValue(Beginner) is not null
                || options.GetValue(Publish) is not null
                || options.GetValue(Sheet) is not null;
    }

    private static Option<bool> Flag(string name, string does) => Add(new Option<bool>(name) { Description = does });

    /// <summary>
    /// NumberStyles.None lets only digits through, so "-1", "+5" and "1,000" are refused; a number
    /// too large for an int fails in TryParse and gets the same message. Both limits are included:
    /// --quality takes 0, 1 and 2. A line without the option gives null, which callers keep apart
    /// from a given 0.
    /// </summary>
    private static Option<int?> Number(string name, string does, int least = 0, int most = int.MaxValue) => Add(
        new Option<int?>(name) { HelpName = "N", Description = does },
        word => int.TryParse(word, NumberStyles.None, CultureInfo.InvariantCulture, out var number) && number >= least && number <= most
            ? null
            : $"{name} takes a number from {least}{(most < int.MaxValue ? $" to {most}" : "")}.");

    /// <summary>
    /// findFault gets the word and returns the message to show, or null if the word will do.
    /// </summary>
    private static Option<string?> Text(string name, string holds, string does, Func<string, string?>? findFault = null) =>
        Add(new Option<string?>(name) { HelpName = holds, Description = does }, findFault);

    private static Option<T> Add<T>(Option<T> option, Func<string, string?>? findFault = null)
    {
        if (findFault is not null)
            option.Validators.Add(given => Check(given, given.Tokens, findFault));
        _line.Add(option);
        return option;
    }

    private static Argument<string?> AddLink()
    {
        // A word that belongs to no option lands in this argument, so its validator also answers a
        // slip such as "--galery": there is no "://" in it, hence the error.
        var link = new Argument<string?>("link") { Arity = ArgumentArity.ZeroOrOne, Hidden = true };
        // Misspelled options end here too.
        link.Validators.Add(given => Check(
            given, given.Tokens,
            word => word.Contains("://", StringComparison.Ordinal) ? null : $"There is no {word}. --help names all that there is."));
        _line.Add(link);
        return link;
    }

    private static void Check(SymbolResult given, IReadOnlyList<Token> words, Func<string, string?> findFault)
    {
        // Judges exactly one word. With none or several it stays silent and leaves the matter to
        // the parser's own rules on how many values are allowed.
        if (words is [var word] && findFault(word.Value) is { } fault)
            given.AddError(fault);
    }
}
