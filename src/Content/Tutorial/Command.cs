using Qel.Content.Master;
using Qel.Shared.Master;

namespace Qel.Content.Tutorial;

/// <summary>A line of a script, as the commands that it stands for. The hand tells where the player's cards lie by then.</summary>
public delegate IEnumerable<Command> Direction(Hand hand);

/// <summary>A command of a lesson.</summary>
/// <param name="Kind">What it does.</param>
/// <param name="Argument">Says more, for a kind without a table.</param>
public sealed record Command(MstBtltutCommandEnum Kind, int Argument = 0)
{
    /// <summary>The row that says more, for a kind with a table. It gets its number when all scripts are known.</summary>
    public IMasterRecord? Row { get; init; }

    /// <summary>What the row says to the player.</summary>
    public Text? Text { get; init; }
}
