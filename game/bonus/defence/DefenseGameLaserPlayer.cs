namespace Tamsel;

/// <summary>A cannon whose beam runs through its whole column.</summary>
public sealed class DefenseGameLaserPlayer : DefenseGamePlayer
{
    public override void Shoot(DefenseGameEnemy enemy, float cannonSpeed) =>
        ShootAt(controller.PosToPoint(new Cell(line, controller.boardSize.Y)), cannonSpeed);
}
