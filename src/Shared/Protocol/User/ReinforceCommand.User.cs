/*
 * Tells a card from a tower in a reinforce request, where TargetId alone can't.
 */
namespace Qel.Shared.User;

public enum ReinforceType
{
    Card,
    Tower,
}
