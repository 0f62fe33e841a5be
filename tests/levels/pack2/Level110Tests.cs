/*
 * Checks a puzzle that counts the closed loops in the digits of a number, first with known numbers
 * and then with 500 random questions.
 */
using Tamsel;
using Xunit;

namespace Tests;

public class Level110Tests
{
    /// <summary>
    /// In 8809 each 8 has two loops and the 0 and the 9 have one each, which makes 6.
    /// </summary>
    [Theory]
    [InlineData(8809, 6)]
    [InlineData(1234, 0)]
    [InlineData(6000, 4)]
    [InlineData(5779, 1)]
    public void The_answer_is_the_number_of_loops(int number, int loops) => Assert.Equal(loops, new Level110Formula { Q = number }.GetAnswer());

    [Fact]
    public void A_question_has_four_digits_and_a_loop()
    {
        using Stage stage = new("<object/>");
        Level110Formula line = new();
        for (int i = 0; i < 500; i++)
        {
            line.CreateRandomAnswer();
            Assert.InRange(line.Q, 1000, 9999);
            // At least one loop is demanded of a question; 8888 has the most, 8.
            Assert.InRange(line.GetAnswer(), 1, 8);
        }
    }
}
