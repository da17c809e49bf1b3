namespace Qel.Content.Master;

/// <summary>A tower or cannon as it is shaped: a base that stands still and a top that turns to its target.</summary>
/// <param name="Id">Its row in the tower or cannon table.</param>
/// <param name="Name">What players call it, in Japanese.</param>
/// <param name="English">The same in English; the models' names are made from it.</param>
/// <param name="Look">Character and look in a line; the roof wears the team's colour.</param>
public sealed record TowerRole(int Id, string Name, string English, string Look)
{
    /// <summary>Name of the base's model, such as "Tower_DewdropTower".</summary>
    public string BaseModelName => "Tower_" + string.Concat(English.Where(char.IsAsciiLetter));

    public string UpperModelName => BaseModelName + "Top";
}
